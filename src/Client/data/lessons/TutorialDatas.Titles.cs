namespace Orvane.Core.Tutorial;

public static partial class TutorialDatas
{
    /// <summary>What each lesson is about, as its window and the list of lessons call it.</summary>
    public static readonly Dictionary<KIND, string> kindToTitle = new()
    {
        [KIND.FIRST_BATTLE] = "戦闘について",
        [KIND.SECOND_BATTLE] = "スキルのマニュアル操作について",
        [KIND.THIRD_BATTLE] = "属性について",
        [KIND.EDIT_PARTY] = "編成について",
        [KIND.LIMIT_BREAK] = "フレアキャストについて",
        [KIND.QUEST_LIST] = "クエストについて",
        [KIND.UNIT_WEAPON] = "装備について",
        [KIND.UNIT_POWER_UP] = "レベルアップについて",
        [KIND.UNIT_ENHANCEMENT] = "魂ランクについて",
        [KIND.UNIT_GIFT] = "親愛度について",
        [KIND.SHOP] = "購買部について",
        [KIND.BAZAAR] = "バザーについて",
        [KIND.PVP] = "闘技場について",
        [KIND.TUTORIAL_FREE_QUEST_ATTRIBUTE] = "属性について",
        [KIND.ROOM] = "ルームについて",
        [KIND.SUB_STORY] = "絆ストーリーについて",
        [KIND.PART_TWO] = "メインストーリーの分岐について",
        [KIND.RAID] = "レイド（共闘）クエストについて",
        [KIND.RAID4] = "レイド（四聖獣）クエストについて",
        [KIND.TOWER] = "追憶の塔について",
        [KIND.WEAPON_POWERUP] = "装備強化について",
        [KIND.FREE_QUEST] = "フリークエストについて",
        [KIND.ACHIEVEMENT] = "ミッションについて",
        [KIND.BOOK] = "図鑑について",
        [KIND.UNIT_SKILL] = "スキルについて",
        [KIND.SUPPORT] = "支援部隊について",
        [KIND.NAME] = "名前入力",
    };
}
