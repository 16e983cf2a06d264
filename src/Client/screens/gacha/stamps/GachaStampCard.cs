using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;
using Rules.Protocol;

namespace Scenes.Gacha;

/// <summary>One card of a gacha: ten stamps with what they bring. After a draw the new ones fall.</summary>
public sealed class GachaStampCard : Component
{
    public int currentCardCount => current.Card;

    public int maxCardCount { get; private set; }

    /// <param name="cardVO">What the player has drawn with it; null for nothing.</param>
    /// <param name="isGachaResult">The draw has just been made; its stamps are still to fall.</param>
    /// <param name="stampReward">What those stamps have brought.</param>
    public void Initialize(GachaMasterVO gachaMaster, GachaStampCardVO? cardVO, bool isGachaResult, List<GachaResultRewardVO>? stampReward)
    {
        rows = StampPlace.RowsOf(gachaMaster);
        maxCardCount = StampPlace.CountCards(rows);
        newStamps = isGachaResult ? stampReward?.Count ?? 0 : 0;
        // After a draw the last of its stamps is still to fall.
        current = StampPlace.After((cardVO?.gacha_count ?? 0) - (isGachaResult ? GameLimits.DrawsForStamp : 0), maxCardCount);
        _logoName.Text = gachaMaster.name;
        Utils.Log(gachaMaster.stampCardLogoURL);
        StartRoutine(_logoImage.SetTexture(gachaMaster.stampCardLogoURL));
        _noticeText.Text =
            $"＊スタンプカードが最後まで埋まった後は{(maxCardCount > 1 ? "1～" : "")}{maxCardCount}枚目の内容を繰り返します。";
        setDisplay(current.Card);
        createItemList(current.Card);
        PlayEffect();
    }

    /// <summary>Tells which of the cards is shown.</summary>
    public void setDisplay(int card)
    {
        _currentStampCardLapNumText.Text = $"{current.Lap}";
        _currentStampCardNumText.Text = $"{card}";
        _maxStampCardNumText.Text = $"{maxCardCount}";
    }

    /// <summary>Shows the stamps of one of the cards.</summary>
    public void createItemList(int card)
    {
        DestroyItemList();
        foreach (var row in rows.Where(row => row.stamp_card_count == card))
        {
            bool isNew = card == current.Card && row.stamp_count <= current.Stamp && row.stamp_count > current.Stamp - newStamps;
            var cell = Dialogs.New<GachaStampCardItem>(row.stamp_count <= stampsInRow ? _itemListParrent1 : _itemListParrent2);
            cell.Initialize(row.item_code, row.amount, current.IsBehind(row), isNew);
            if (isNew)
                falling.Add(cell);
        }
    }

    public void DestroyItemList()
    {
        falling.Clear();
        _itemListParrent1.ClearChildren();
        _itemListParrent2.ClearChildren();
    }

    private const int stampsInRow = 5;
    private const float untilFall = 0.1f;
    private const float untilPress = 0.5f;

    private static readonly SEData inSE = new("open", null);
    private static readonly SEData stampSE = new("stamp", null);

    [Bound]
    private Label _currentStampCardLapNumText = null!,
        _currentStampCardNumText = null!,
        _maxStampCardNumText = null!,
        _noticeText = null!,
        _logoName = null!;

    [Bound]
    private WWWTexture _logoImage = null!;

    [Bound]
    private Node _itemListParrent1 = null!,
        _itemListParrent2 = null!;

    private readonly List<GachaStampCardItem> falling = [];
    private List<GachaStampCardMasterVO> rows = [];
    private StampPlace current;
    private int newStamps;

    private void PlayEffect()
    {
        if (falling.Count == 0)
            return;
        falling.ForEach(static cell => cell.ShowClearEffect());
        Stage.Timers.Delay(untilFall, static () => SoundManager.Instance.PlaySE(inSE));
        Stage.Timers.Delay(untilPress, static () => SoundManager.Instance.PlaySE(stampSE));
    }
}
