namespace Orvane.VO;

/// <summary>A text of the game by its code.</summary>
public class MsgVO
{
    public string code;
    public string text;
}
