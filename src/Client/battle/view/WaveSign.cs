namespace Orvane.Battle.UI;

/// <summary>Tells which wave of how many: a bead for each, or a fraction when there are more than three.</summary>
public sealed class WaveSign : Component
{
    public void Show(int wave, int waves)
    {
        _text.Text = NameOf(wave);
        bool areFew = waves <= _beads.Length;
        for (int i = 0; i < _beads.Length; i++)
        {
            _beads[i].Node.Active = areFew && i < waves;
            _beads[i].Picture = i < wave ? _lit : _dark;
        }
        _count.Node.Active = !areFew;
        _count.Text = areFew ? "" : $"{wave}/{waves}";
    }

    public static string NameOf(int wave) => wave is > 0 and <= 10 ? $"第{"一二三四五六七八九十"[wave - 1]}波" : $"第{wave}波";

    [Bound]
    private Label _text = null!;

    [Bound]
    private Label _count = null!;

    [Bound]
    private Image[] _beads = null!;

    [Bound]
    private Picture _lit = null!;

    [Bound]
    private Picture _dark = null!;
}
