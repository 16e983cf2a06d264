namespace Orvane.Core.Tutorial;

public static partial class TutorialDatas
{
    /// <summary>
    /// What the hand points at in the screens' own lessons, in order: the names of controls below the screen, and at the end of the lessons on
    /// the map the name that the area has there.
    /// </summary>
    public static readonly Dictionary<KIND, List<string>> targetName = new()
    {
        [KIND.EDIT_PARTY] = ["ButtonRayCast", "EnemyIcon(Clone)", "BattleButton", "AttrMainGroup", "Water", "StartButton"],
        [KIND.LIMIT_BREAK] = ["ButtonRayCast"],
        [KIND.GACHA] = ["SummonButton", "10Gacha_Button"],
        [KIND.QUEST_LIST] = ["Btn_Back", "QuestListButton", "WorldAreaSymbol(Clone)", "WorldQuestListItem(Clone)"],
        [KIND.UNIT] = ["Btn_menu", "UnitButton"],
        [KIND.UNIT_WEAPON] =
        [
            "Btn_Equipment",
            "SettedWeaponItem(Clone)",
            "RightGroup/WeaponDetailInfo/ButtonGroup/ButtonGroup/SetButton",
            "Btn_Back",
        ],
        [KIND.UNIT_POWER_UP] =
        [
            "TabMenuGroup",
            "Btn_Enhancement",
            "InjectionButton",
            "Circle",
            "PowerUpMenuGroup",
            "Btn_LvUp",
            "InjectionButtonImage",
        ],
        [KIND.UNIT_ENHANCEMENT] = ["PowerUpMenuGroup", "Btn_Enhancement", "InjectionButtonGroup", "Button"],
        [KIND.UNIT_GIFT] = ["PowerUpMenuGroup", "Btn_Gift", "ChipCanvas/CharacterChipGroup/ChipParent", "LeftGroup/GiftGroup/bg"],
        [KIND.RAID4] = ["Btn_menu", "QuestListButton"],
        [KIND.WEAPON_POWERUP] = ["Btn_menu", "Window/SubMenuGroup/Wepon"],
        [KIND.FREE_QUEST] = ["Btn_menu", "QuestListButton", "Symbols", "SymbolName/Text", "港"],
        [KIND.SUB_STORY] = ["Btn_menu", "QuestListButton"],
        [KIND.PVP] =
        [
            "Btn_menu",
            "QuestListButton",
            "PvPButton",
            "PvPOpponentGroup/OpponentList/OpponentSymbol(Clone)/BattleButton",
            "StartButton",
            "SetDefensePartyButton",
            "AutoDeployButton",
            "StartButton",
        ],
        [KIND.BOOK] = ["RoomTalkButton"],
        [KIND.SHOP] = ["ButtonExplain"],
        [KIND.TUTORIAL_FREE_QUEST_OPEN] = ["QuestListButton", "Symbols", "SymbolName/Text", "ruz"],
        [KIND.UNIT_SKILL] = ["SkillLvUpGroup", "Button", "YesNoDialog(Clone)", "DecideButton"],
        [KIND.ROOM] =
        [
            "StartSpecialTalkButton(Clone)",
            "chip",
            "StorageBtn",
            "LayoutButton",
            "Cabinet",
            "HaveBuildingListItem(Clone)",
            "OKBtn",
        ],
    };
}
