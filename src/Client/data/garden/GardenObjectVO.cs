using Orvane.Core;
using Orvane.Extensions;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>An object that stands in a room of the garden.</summary>
public partial class GardenObjectVO
{
    public int id;
    public string garden_object_code;

    /// <summary>When its products were last collected.</summary>
    public string last_produced_at;

    /// <summary>Mirrored: width and depth change places.</summary>
    public bool inversed;
    public int position_x;
    public int position_y;
    public int position_z;
    public int index;

    private DateTime? keptLastProducedAt;
    private ItemMasterVO? keptItemMaster;

    public GardenObjectVO() { }

    public GardenObjectVO(ItemMasterVO itemMaster, int index)
    {
        if (!App.Inisialized)
            return;
        keptItemMaster = itemMaster;
        garden_object_code = itemMaster.kind_code;
        this.index = index;
    }

    public DateTime lastProducedAt
    {
        get => keptLastProducedAt ??= last_produced_at.ToDateTime(DateTime.MinValue);
        set => keptLastProducedAt = value;
    }

    public GardenObjectMasterVO masterVO => field ??= MasterVO.Instance.GardenObjectMasterDic[garden_object_code];

    public ItemMasterVO? itemMaster => keptItemMaster ??= masterVO.itemMasterVO;

    public string name => itemMaster!.name;

    public string item_code => itemMaster!.code;

    public int category => masterVO.category;

    public int action => masterVO.action_kind;

    public bool isGauge => action == (int)ACTION.CAGE;

    /// <summary>The number in the name of the object's picture.</summary>
    public int parameter_code => GetParameterCode(itemMaster!.image_name);

    public int currentStackNum =>
        masterVO.isProduceObject
            ? GardenProduction.Stacks(lastProducedAt, App.Now, masterVO.produce_interval, masterVO.max_stack_count)
            : 0;

    /// <summary>The number after the first underscore: 12 in "abc_12_x".</summary>
    public static int GetParameterCode(string imageName) => int.Parse(imageName.Split('_')[1]);

    /// <summary>What a unit does at the object.</summary>
    public enum ACTION
    {
        NONE = 0,
        SIT = 1,
        SLEEP = 2,
        BATH = 3,
        DANCE_1 = 4,
        MUSIC = 5,
        DANCE_2 = 6,
        KEYBOARD = 7,
        EAT = 8,
        CAGE = 9,
    }
}
