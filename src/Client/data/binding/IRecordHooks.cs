namespace Orvane.VO;

/// <summary>For records that derive state from their fields: called around encoding and decoding.</summary>
public interface IRecordHooks
{
    void OnBeforeSerialize();

    /// <summary>Called when the binder has filled this record, nested records first. Not called for a nested record that was absent.</summary>
    void OnAfterDeserialize();
}
