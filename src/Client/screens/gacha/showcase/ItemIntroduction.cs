using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.VO;
using Scenes.Shared;
using ITEM_KIND = Orvane.VO.ItemMasterVO.ITEM_KIND;

namespace Scenes.Gacha;

/// <summary>Which weapons or books a gacha features, one at a time.</summary>
public sealed class ItemIntroduction : Component
{
    /// <summary>What lies in the light; null when there is nothing.</summary>
    public ItemMasterVO? Shown { get; private set; }

    /// <summary>The code of the weapon or skill; empty when there is none.</summary>
    public string recommendedKindCode => Shown?.kind_code ?? "";

    /// <summary>It is a skill, not a weapon.</summary>
    public bool showRecommendedSkill => _detailSkillInfo.Node.Active;

    public void Show(GachaMasterVO gacha)
    {
        Dispose();
        Node.Active = false;
        Node.Active = true;
        _titleText.Text = gacha.name;
        featured = PickUpFace.FeaturedBy(gacha);
        faces = PickUpFace.Line(_picupIconParent, featured, SetRecommendItemInfo);
        if (featured.Count > 0)
            SetRecommendItemInfo(featured[0]);
    }

    /// <summary>Turns to the next one.</summary>
    public void OnClickRecommendedArea()
    {
        if (featured.Count > 1 && switchPageOp is null)
            switchPageOp = StartRoutine(TurnPage());
    }

    public void Dispose()
    {
        switchPageOp?.Stop();
        switchPageOp = null;
        Shown = null;
    }

    public void Hide()
    {
        Dispose();
        Node.Active = false;
    }

    // Lesson books have no values and nobody who must learn them.
    private const float lessonHeight = 170;
    private const float skillHeight = 256;
    private const float weaponHeight = 386;

    [Bound]
    private DetailSkillInfo _detailSkillInfo = null!;

    [Bound]
    private DetailWeaponInfo _detailWeaponInfo = null!;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Animator _anim = null!;

    /// <summary>On its anvil or lectern, as large as whoever steps out of other books.</summary>
    [Bound]
    private Image _prize = null!;

    [Bound]
    private Node _picupIconParent = null!;

    private List<ItemMasterVO> featured = [];
    private List<PickUpFace> faces = [];
    private Routine? switchPageOp;

    private void SetRecommendItemInfo(ItemMasterVO item)
    {
        Shown = item;
        faces.ForEach(face => face.Light(item));
        _prize.ShowWhenLoaded(AssetBundlePaths.prize_path + item.image_name);
        bool isSkill = item.kind == (int)ITEM_KIND.SKILL_BOOK;
        _detailSkillInfo.Node.Active = isSkill;
        _detailWeaponInfo.Node.Active = !isSkill;
        _anim.Node.Height =
            !isSkill ? weaponHeight
            : item.activeAbilityMaster!.IsNeverUsed ? lessonHeight
            : skillHeight;
        if (isSkill)
            _detailSkillInfo.Set(item.activeAbilityMaster!);
        else
            _detailWeaponInfo.Set(item.weaponMaster!, ministryWeaponName: false, null, level: 1, null);
    }

    private IEnumerator<Wait> TurnPage()
    {
        _anim.Play("Gacha_info_anime_out");
        yield return Wait.Seconds(_anim.Length);
        SetRecommendItemInfo(featured[(featured.IndexOf(Shown!) + 1) % featured.Count]);
        _anim.Play("Gacha_info_anime_in");
        yield return Wait.Seconds(_anim.Length);
        switchPageOp = null;
    }
}
