/*
 * Fills one row of the battle log, told from the player's side. UpdateContent first settles
 * whether he was the defender; the wording, the plate, the points and the choice of opponent all
 * follow from that. It then hands the opponent to SetPlayerData and adds the crystal and the time
 * itself.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>An attack of the past: whose crystal it was, and what became of it.</summary>
public sealed class MageWarsLogListItem : TableViewCell<GuardianBattleLogVO>
{
    public override void UpdateContent(GuardianBattleLogVO itemData)
    {
        bool isDefence = itemData.defense.display_id == App.core.playerVO.display_id;
        bool hasFallen = itemData.winner == 1;
        // The defender loses when the crystal falls, the attacker when it stands, so two equal
        // flags mean defeat: fallen while defending gives 防衛失敗, fallen while attacking gives 攻撃成功.
        _isWonText.Text = (isDefence ? "防衛" : "攻撃") + (hasFallen == isDefence ? "失敗" : "成功");
        _outcome.Picture = hasFallen == isDefence ? _lostPlate : _wonPlate;
        _magePointText.Text = $"{(isDefence ? itemData.defense_point : itemData.offense_point)}";
        SetPlayerData(isDefence ? itemData.offense : itemData.defense);
        // A standing crystal is drawn in the defender's force, whoever the player was, so the list
        // needs an entry at each group number after the broken one at 0.
        _forceCrystalRawImage.Picture = _crystalTextureList[hasFallen ? 0 : itemData.defense.group];
        // In a custom format "/" and ":" stand for the culture's own separators; the invariant
        // culture keeps them as written.
        _dateText.Text = itemData.created_at_date_time.ToString("yyyy.MM/dd", CultureInfo.InvariantCulture);
        _timeText.Text = itemData.created_at_date_time.ToString("HH:mm", CultureInfo.InvariantCulture);
    }

    /// <summary>The other one. The place is the player's own, in the period that is shown.</summary>
    public void SetPlayerData(PlayerVO player)
    {
        _enemyPlayerNameText.Text = player.name;
        _rank.Text = $"ランク {player.rank}";
        _enemyFavoriteIcon.Set(player.favorite_unit_code);
        int place = App.core.playerVO.mage_ranking.ranking.self_ranking.rank;
        _rankingText.Text = place == 0 ? "--" : $"{place}";
        _firstGoldTagGO.Active = place == 1;
        _forceIcon.SetIcon(player.group);
    }

    [Bound]
    private SimpleUnitIcon _enemyFavoriteIcon = null!;

    [Bound]
    private ForceIcon _forceIcon = null!;

    [Bound]
    private Image _forceCrystalRawImage = null!,
        _outcome = null!;

    [Bound]
    private Label _enemyPlayerNameText = null!,
        _isWonText = null!,
        _magePointText = null!,
        _rankingText = null!,
        _dateText = null!,
        _timeText = null!,
        _rank = null!;

    /// <summary>The broken one, then one for each force.</summary>
    [Bound]
    private List<Picture> _crystalTextureList = [];

    [Bound]
    private Picture _wonPlate = null!,
        _lostPlate = null!;

    [Bound]
    private Node _firstGoldTagGO = null!;
}
