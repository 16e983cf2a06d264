namespace Rules.Protocol;

/// <summary>Who must be of one force for its bonus.</summary>
public enum ForceBonusKind
{
    /// <summary>All fighters of a full party.</summary>
    OneParty = 1,

    /// <summary>All parties that a side can have.</summary>
    AllParties = 2,
}
