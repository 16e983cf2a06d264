using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>An area on the map: how many quests wait there, and what else is going on.</summary>
public partial class WorldAreaSymbol : WorldStoryAreaSymbol
{
    public AreaMasterVO areaMasterVO => areaVO.master;

    public EventMasterVO? eventMasterVO => MasterVO.Instance.EventMasterDic.Find(areaMasterVO.event_code);

    /// <param name="areaVO">The player's own record of the area.</param>
    /// <param name="onClick">Opens the area.</param>
    /// <param name="onClickWhenReward">Gets the area's code when a tap fetches its reward instead.</param>
    public virtual void Initialize(AreaVO areaVO, Action onClick, Action<string> onClickWhenReward)
    {
        this.areaVO = areaVO;
        this.onClick = onClick;
        this.onClickWhenReward = onClickWhenReward;
        Initialize(areaMasterVO);
        if (areaMasterVO.code == TutorialDatas.TUTORIAL_AREA_CODE)
            Node.Tag = TagName.Tutorial;
        questMasterVOs = areaMasterVO.questMasterVOs.FindAll(static quest =>
            quest.kind is not ((int)QuestMasterVO.KIND.MAIN or (int)QuestMasterVO.KIND.COLLECT)
            && quest.target_kind != (int)QuestMasterVO.TARGET_KIND.DELIVERY
        );
        ShowOpenQuests();
        UpdateRewardIcon();
        UpdateDispIcon();
        _itemIcons.init(areaMasterVO.item_icons ?? []);
    }

    public void OnClick()
    {
        if (_rewardIcon.Active)
            onClickWhenReward(areaMasterVO.code);
        else if (!areaMasterVO.isOpen)
            ShortMessage.Show("開催期間外のエリアです");
        else
            onClick();
    }

    /// <summary>Shows or hides all that lies round the token. The area without it is the one that is open.</summary>
    public void SetDispIcons(bool isDisp)
    {
        _icons.Active = isDisp;
        _glow.Active = _openPlate.Active = !isDisp;
        _symbolNameText.Colour = isDisp ? _ink : _sunlit;
        // What is hidden is not counted.
        CountDown();
    }

    /// <summary>Its name keeps its size.</summary>
    public void Grow(float by)
    {
        Node.Scale += new Vector2(by);
        _symbolNameText.Node.Parent!.Scale = new(1 / Node.Scale.X);
    }

    public void UpdateRewardIcon() => _rewardIcon.Active = areaVO.CanReceiveReward;

    /// <summary>A raid's monster stands here itself.</summary>
    [Bound]
    protected Node _symbolSDBase = null!;

    [Bound]
    private Node _glow = null!,
        _openPlate = null!;

    [Bound]
    private Colour _sunlit = Colour.White,
        _ink = Colour.Black;

    [Bound]
    private Node _icons = null!;

    [Bound]
    private Node _notClear = null!;

    [Bound]
    private Label _notClearNumText = null!;

    [Bound]
    private Node _rewardIcon = null!;

    [Bound]
    private WorldAreaSymbolItemIcons _itemIcons = null!;

    protected const float chipScale = 0.5f;
    private List<QuestMasterVO> questMasterVOs = [];
    private AreaVO areaVO = null!;
    private Action onClick = null!;
    private Action<string> onClickWhenReward = null!;

    protected override void ShowPicture(AreaMasterVO area)
    {
        if (area.kind != (int)AreaMasterVO.Kinds.Raid)
            base.ShowPicture(area);
        else
            _loadSub = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(area.raid_boss_image_path, boss =>
                ChipController.Create(boss, _symbolSDBase, chipScale, direction: ChipController.Direction.LEFT)
            );
    }

    /// <summary>How many of its quests can be won for the first time now.</summary>
    private void ShowOpenQuests()
    {
        int open =
            areaMasterVO.kind == (int)AreaMasterVO.Kinds.Raid
                ? 0
                : questMasterVOs.Count(static quest =>
                    quest is { isDispInWorldQuestList: true, isCleardRequredQuest: true, isCleared: false, ableToEnterWeekly: true }
                    && quest.IsAvailable()
                );
        _notClear.Active = open > 0;
        _notClearNumText.Text = open.ToString();
    }
}
