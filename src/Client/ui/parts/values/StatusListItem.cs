using Orvane.VO;

namespace Scenes.Shared;

/// <summary>One line: a value's name, its sign and its amount.</summary>
public sealed class StatusListItem : Component
{
    public void SetStatus(StatusVO.KIND statusKind, int value, int diff)
    {
        bool isRatio = StatusTexts.IsRatio(statusKind);
        string amount = StatusTexts.Amount(value, isRatio) + (isRatio ? "%" : "");
        _text.Text = StatusVO.GetStatusLabel(statusKind) + (value < 0 ? "ー" : "＋") + amount;
        SetDiffText(diff, isRatio);
    }

    /// <summary>A resistance stands with the sign of the damage that is left.</summary>
    public void SetAttrRegist(StatusVO.ATTR_REGIST_KIND attrRegistKind, int value, int diff)
    {
        _text.Text = StatusVO.GetAttrRegistStatusLabel(attrRegistKind) + (value < 0 ? "＋" : "－") + StatusTexts.Amount(value, true) + "%";
        SetDiffText(-diff, true);
    }

    public void SetDiffText(int diff, bool percentage)
    {
        if (_diffText == null)
            return;
        _diffText.Node.Active = diff != 0;
        if (diff != 0)
            _diffText.Set(StatusTexts.Amount(diff, percentage), diff < 0 ? "ー" : "＋", diff > 0);
    }

    public void SetLabel(string label)
    {
        _text.Text = label;
        _diffText.Show(false);
    }

    /// <summary>Makes it an empty line between two groups. Nothing calls it.</summary>
    public void InsertGap() => SetLabel("");

    [Bound]
    private Label _text = null!;

    [Bound(Optional = true)]
    private DifferenceBadge? _diffText;
}
