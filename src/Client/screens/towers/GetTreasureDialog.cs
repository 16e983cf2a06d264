namespace Orvane.SceneController;

/// <summary>Tells that a chest was won.</summary>
public sealed class GetTreasureDialog : DialogBase
{
    protected override string InAnimName => "get_dialog_in";

    protected override string OutAnimName => "get_dialog_out";
}
