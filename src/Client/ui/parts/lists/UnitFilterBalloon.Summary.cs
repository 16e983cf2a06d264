using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.UnitList;

// What is chosen, told beside the button: one condition with its name, several as signs.
public partial class UnitFilterBalloon
{
    public const int MAX_DRAW_ICON_NUM = 4;

    public override void UpdateFilterIcons()
    {
        var entries = Entries(Chosen);
        _allIcon.Node.Active = entries.Count == 0;
        bool isSingle = entries is [{ Count: 1 }];
        // A lens beside these words would say less than they do.
        if (isSingle && entries[0].Name == otherList[OTHER_LIST_NOT_OWNED_NUM])
            entries[0] = entries[0] with { Sign = null };
        for (int i = 0; i < _signs.Length; i++)
        {
            _signs[i].Node.Active = i < entries.Count;
            if (i < entries.Count)
                _signs[i].Set(entries[i].Sign, isSingle ? entries[i].Name : "", entries[i].Count);
        }
        _multiFilterEllipsisIcon.Node.Active = entries.Count > MAX_DRAW_ICON_NUM;
        if (_ink is { } ink)
            foreach (var word in (Label[])[_allIcon, _multiFilterEllipsisIcon, .. _signs.Select(static sign => sign.Name)])
                word.Colour = ink;
    }

    /// <summary>What the words are written in where the page is light.</summary>
    [Bound]
    private Colour? _ink;

    [Bound]
    private Label _allIcon = null!,
        _multiFilterEllipsisIcon = null!;

    [Bound]
    private FilterSign[] _signs = null!;

    /// <summary>Signs of the special conditions.</summary>
    [Bound]
    private Picture[] _otherSigns = null!;

    private readonly record struct Entry(Picture? Sign, string Name, int Count);

    /// <summary>One for each row that has a value, and one for each special condition.</summary>
    private List<Entry> Entries(Choice chosen)
    {
        var entries = new List<Entry>();
        Add(
            chosen.Positions,
            (int)UnitMasterVO.POSITION_TYPE.MIX,
            position => PositionIcon.Find(position)?.Picture,
            UnitMasterVO.GetPositionLabel
        );
        Add(chosen.Attributes, (int)GameInfoVO.ATTR.Mix, AttrIcon.GetAttributeTexture, static attribute =>
            UnitMasterVO.attributeLabelDic.GetValueOrDefault(attribute, "")
        );
        Add(chosen.Kinds, UnitMasterVO.KIND_MIX, UnitKindIcon.GetKindIconTexture, UnitKindIcon.GetKindText);
        Add(chosen.Rarities, chosen.Rarities.DefaultIfEmpty().Max(), App.uiAssets.RarityIcon, static _ => "");
        Add(chosen.Groups, (int)UnitMasterVO.GROUP.MIX, UnitGroupIcon.Find, static group => UnitMasterVO.groupLabelDic[group]);
        for (int i = 0; i < otherList.Length; i++)
            if (chosen.Others.Contains(otherList[i]))
                entries.Add(new(_otherSigns[i], otherList[i], 1));
        return entries;

        void Add<T>(List<T> values, T mixed, Func<T, Picture?> sign, Func<T, string> name)
        {
            if (values.Count > 0)
                entries.Add(new(sign(values.Count == 1 ? values[0] : mixed), name(values[0]), values.Count));
        }
    }
}
