using Orvane.StaticValue;

namespace Orvane.UI;

/// <summary>Writes a message of the master data into its text.</summary>
public sealed class TextPrepare : Component
{
    protected override void OnCreated()
    {
        var text = Get<Label>();
        if (text == null)
            Util.Utils.Log("Textが無いオブジェクトにTextPrepareがアタッチされています");
        else
            text.Text = MsgT.T(_code, _args);
    }

    [Bound(Optional = true)]
    private string _code = "";

    [Bound(Optional = true)]
    private string[] _args = [];
}
