using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A row of most lists of fighters. Its situation tells which list it stands in.</summary>
public sealed class IntegrationUnitListItemData : UnitListItemData
{
    public enum eSITUATION
    {
        PartyEdit = 0,
        Raid = 1,
        Tower = 2,
        Tower_revive = 3,
        UnitList = 4,
        PvP = 5,
        Profile = 6,
        Guardian = 7,
        Garden = 8,
        SelectGacha = 9,
        PrisetParty = 10,
    }

    public eSITUATION situation;

    // Taps, by situation: most call with the fighter, the others with the row, with nothing or with the offered item.

    public Action<UnitVO>? onClick_uvo;
    public Action<IntegrationUnitListItemData>? onClick_data;
    public Action? onClick;

    public Action<ItemMasterVO>? _onClick_ivo;
    public Action<ItemMasterVO>? _onLongClick_ivo;

    /// <summary>The quest favours some fighters and weapons.</summary>
    public bool isSpecial;
    public QuestMasterVO? questMasterVO;

    /// <summary>Whether the fighter stands on the place of the party that is being filled.</summary>
    public Func<bool>? isDispSelectedCursor;
    public Func<bool>? isEditBattleParty;

    /// <summary>In which party he stands already.</summary>
    public Func<string>? getSelectedInfoText;

    /// <summary>What is left of his strength is shown in place of his experience; none for neither.</summary>
    public Func<bool>? showsStrength;
    public bool isBeginnerBonus;
    public bool IsSelected;

    /// <summary>Where guardians are posted.</summary>
    public GuardianBaseVO? guardianBaseVO;

    /// <summary>The room in which he lives; empty for none.</summary>
    public string gardenCode = "";
    public string showGardenCode = "";

    /// <summary>What a ticket offers.</summary>
    public ItemMasterVO? _itemMasterVO;
    public UnitMasterVO? _unitMasterVO;

    public bool isLeader;

    /// <summary>On a seal when it is above 0.</summary>
    public int count;

    public bool IsTower => situation is eSITUATION.Tower or eSITUATION.Tower_revive;
}
