/*
 * Holds one reward of a draw under a cover and uncovers it on demand. Init must come first, since
 * the cursor, the gleam and the opening all read reward; it clears what an earlier reward left and
 * lets Fill choose the icon. Fighters go through SetUnit, whose three flags later decide which
 * marks OnEnabled shows. OpenUnitIcon opens the cover through Open and adds the animation for
 * somebody who can learn no more. OnClick lights the cursor and passes the reward on.
 */
using System.Numerics;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.GachaResult;

/// <summary>One thing of a draw, in a shut book until it is opened. A tap shows it again.</summary>
public sealed partial class FooterGachaRewardListItem : Component
{
    /// <summary>
    /// Null until Init has run, which OnEnabled checks before it shows any marks.
    /// </summary>
    public GachaResultRewardVO reward { get; private set; } = null!;

    /// <param name="onClick">Gets what it holds.</param>
    public void Init(GachaResultRewardVO reward, Action<GachaResultRewardVO> onClick)
    {
        (this.reward, this.onClick) = (reward, onClick);
        // Cleared before Fill, because only SetUnit sets these flags. Without this, a weapon or an
        // item would keep those of a fighter shown here before, and the icons below are hidden for
        // the same reason.
        isNew = skillLvMax = fcLvMax = false;
        _newGO.Active = _coinGO.Active = false;
        foreach (var icon in (Component[])[_unitIcon, _weaponIcon, _skillIcon, _itemIcon])
            icon.Node.Active = false;
        Fill(reward);
        // Reads isRare from the reward, so it has to follow the assignment at the top.
        SetParticleActive(true);
        InActiveSelectedCursor();
        _faceHideIcon.Picture = RarityLook.Of(reward.rarity).Cover;
        _faceHideIcon.Node.Active = true;
        _ground.Rarity = reward.rarity;
        // Everything on the card is filled by now but stays unseen until Open turns it on.
        _card.Active = _marks.Active = false;
    }

    /// <param name="skillLevelMax">He can learn no more from his other selves, and has brought coins.</param>
    /// <param name="isMaxSpecialLevel">The same for his special skill.</param>
    public void SetUnit(UnitMasterVO unit, bool isNew, bool skillLevelMax, bool isMaxSpecialLevel)
    {
        (this.isNew, skillLvMax, fcLvMax) = (isNew, skillLevelMax, isMaxSpecialLevel);
        _unitIcon.Node.Active = true;
        _unitIcon.Set(unit.code);
        _rarity.SetIcon(unit.rarity);
        _attrIcon.Set(unit.attribute_kind);
        _nameText.Text = unit.name;
        _newGO.Active = isNew;
        _coinText.Text = $"× {unit.coin_count}";
        // The coin's icon is needed only for somebody who can learn no more, and a fighter without
        // a coin code is passed over. Whether the coin is seen is not decided here: Init has
        // turned its node off.
        if (skillLevelMax && !string.IsNullOrEmpty(unit.coin_item_code))
            _coinIcon.InitializeBase(unit.coin_item_code);
    }

    public void InActiveSelectedCursor() => Cursor.Active = false;

    /// <summary>The gleam of the rare can be switched off.</summary>
    public void SetParticleActive(bool active) => _rareParticleGO.Active = active && reward.isRare;

    /// <summary>Opens the book.</summary>
    /// <param name="firstOpen">What somebody has brought who can learn no more is counted out.</param>
    public void OpenUnitIcon(bool firstOpen)
    {
        Open();
        // Opening is the same for everybody, but the animations below are only for a fighter at
        // his highest level. The first time it is the one with the coins, later the plain one.
        if (!reward.isMaxLevel)
            return;
        if (!firstOpen)
            InActiveSelectedCursor();
        Node.Get<Animator>()!.Play(firstOpen ? "GachaResultItem@GetCoinWait" : "GachaResultItem@Wait");
    }

    /// <summary>In the album there is room for its name.</summary>
    public void ShowName() => _nameText.Node.Active = true;

    /// <summary>Shows the book open, since its fighter has been presented.</summary>
    public void Open()
    {
        // The cover stays active until the tween ends, so isOpening is what turns away a second
        // call during those 0.16 seconds. After that the hidden cover does.
        if (!_faceHideIcon.Node.Active || isOpening)
            return;
        isOpening = true;
        // Turned on before the tween starts, so that the card already lies there while the cover
        // grows narrow.
        _card.Active = _marks.Active = true;
        Tween
            .Scale(_faceHideIcon.Node, new Vector2(0, 1), secondsToOpen)
            .Ease(Easing.QuadIn)
            .Then(() => _faceHideIcon.Node.Active = false)
            .Start();
    }

    public void StopUnitAnim() => Node.Get<Animator>()!.Play("GachaResultItem@NoAnim");

    public void OnClick()
    {
        // There would be nothing on its page.
        if (reward is { item: null, unit: null, weapon: null })
            return;
        // Lit before the callback runs, so a callback that clears the cursors of all items clears
        // this one as well. The cursor of the item chosen before is not touched here.
        Cursor.Active = true;
        onClick(reward);
    }

    private const float secondsToOpen = 0.16f;
    private const float itemIconSize = 128;

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private RarityIcon _rarity = null!;

    [Bound]
    private AttrIcon _attrIcon = null!;

    [Bound]
    private ItemIconBase _weaponIcon = null!,
        _coinIcon = null!;

    [Bound]
    private RarityStraIcon _weaponRarity = null!;

    [Bound]
    private SkillIconCreator _skillIcon = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private RarityFrame _ground = null!;

    [Bound]
    private Node _card = null!,
        _newGO = null!,
        _coinGO = null!,
        _rareParticleGO = null!;

    /// <summary>Which one is looked at again. People, weapons and things have each their own.</summary>
    [Bound]
    private Node _unitSelectedCursor = null!,
        _weaponSelectedCursor = null!,
        _itemSelectedCursor = null!;

    [Bound]
    private Label _coinText = null!,
        _nameText = null!;

    /// <summary>The shut book.</summary>
    [Bound]
    private Image _faceHideIcon = null!;

    private Action<GachaResultRewardVO> onClick = null!;
    private bool isNew;
    private bool skillLvMax;
    private bool fcLvMax;
    /// <summary>
    /// Tells a cover that is being opened from one that is still shut, as both are active.
    /// </summary>
    private bool isOpening;

    /// <summary>
    /// Goes by which field of the reward is filled and not by the icon that is shown: a fighter who
    /// comes as an item of kind SOUL has the unit icon but the item's cursor. Reads reward, so it
    /// cannot be used before Init.
    /// </summary>
    private Node Cursor =>
        reward.item is not null ? _itemSelectedCursor
        : reward.unit is not null ? _unitSelectedCursor
        : _weaponSelectedCursor;

    /// <summary>
    /// Takes the first that applies of item, weapon and unit, and turns on the one icon that
    /// belongs to it. If none applies, all icons stay hidden as Init left them.
    /// </summary>
    private void Fill(GachaResultRewardVO reward)
    {
        var rows = MasterVO.Instance;
        // The pattern always matches and only gives the row a name; an item code without a row
        // throws in the lookup.
        if (reward.item is not null && rows.ItemMasterDic[reward.item.item_code] is var item)
        {
            if (item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL)
            {
                // The item stands for a fighter, whom its kind_code names. He is never passed as
                // having learnt everything, so SetUnit leaves the coin's icon alone.
                SetUnit(rows.UnitMasterDic[item.kind_code], reward.isNewUnit, false, reward.is_max_special_level);
                return;
            }
            _nameText.Text = item.name;
            // A skill book without an ability row does not match and is shown below as an ordinary
            // item with its quantity.
            if (item is { kind: (int)ItemMasterVO.ITEM_KIND.SKILL_BOOK, activeAbilityMaster: { } skill })
            {
                _skillIcon.Node.Active = true;
                _skillIcon.SetBy(skill);
                return;
            }
            _itemIcon.Node.Active = true;
            _itemIcon.Initialize(item.code, itemIconSize, reward.quantity);
        }
        else if (reward.weapon?.master is { } weapon)
        {
            _nameText.Text = weapon.name;
            _weaponIcon.Node.Active = true;
            _weaponIcon.SetItemIcon(weapon.itemMaster!);
            _weaponRarity.Set(weapon.rarity);
        }
        else if (reward.unit is not null)
        {
            SetUnit(reward.unit.unitMaster, reward.isNewUnit, reward.isMaxLevel, reward.is_max_special_level);
        }
    }
}
