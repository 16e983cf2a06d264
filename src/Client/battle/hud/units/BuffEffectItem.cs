using Orvane.Battle.BattleInfo;
using Scenes.ExpeditionMenu.Battle;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.UI;

/// <summary>A status in words: what it is called, which attributes it concerns and what it does. Nothing opens it; players see <see cref="SceneController.DetailDialog"/>.</summary>
public sealed class BuffEffectItem : Component
{
    public Buff? buff { get; private set; }

    public void Initialize(Buff buff)
    {
        this.buff = buff;
        _buffIcon.Picture = BuffIconAsset.GetIcon(buff);
        _buffNameText.Text = buff.buffMaster?.name ?? "";
        _descriptionText.Text = Describe(buff);
        Node.Active = true;
    }

    /// <summary>The same status holds for another attribute, too.</summary>
    public void AddDescription(Buff buff)
    {
        if (AttributeOf(buff) is { Length: > 0 } name and not physical)
            _descriptionText.Text = $"{name}、{_descriptionText.Text}";
    }

    public void Hide() => Node.Active = false;

    public void Dispose() => Node.Destroy();

    [Bound]
    private Image _buffIcon = null!;

    [Bound]
    private Label _buffNameText = null!;

    [Bound]
    private Label _descriptionText = null!;

    private const string physical = "物理";

    /// <summary>How rows name the attribute where only the sign beside them tells which.</summary>
    private static readonly string[] unnamed = ["アイコンの属性", "一部の"];

    private static string Describe(Buff buff)
    {
        string words = buff.buffMaster?.description ?? "";
        string attribute = AttributeOf(buff);
        string? vague = attribute.Length > 0 ? Array.Find(unnamed, words.StartsWith) : null;
        return attribute + words[(vague?.Length ?? 0)..];
    }

    /// <summary>Only resistance and offence are a matter of attributes.</summary>
    private static string AttributeOf(Buff buff) =>
        (BuffKinds)buff.kind is not (BuffKinds.Resist or BuffKinds.Offense)
            ? ""
            : buff.attr switch
            {
                var kind when BuffIconAsset.IsPhysicalAttr(kind) => physical,
                10 => "炎",
                11 => "水",
                12 => "風",
                20 => "光",
                21 => "闇",
                30 => "天",
                31 => "冥",
                _ => "",
            };
}
