/*
 * Binds one toggle to the attribute or force it stands for, so that a dialog can serve a whole row
 * of switches with one handler. The bound types and the toggle have to be in place before
 * Initialize, whose overload follows from the handler's second parameter; Listen then passes each
 * change on with that type.
 */
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A switch for an attribute or a force.</summary>
public sealed class AutoDeployGroupItem : Component
{
    public enum AttrGroupType
    {
        None = -1,
        Fire = GameInfoVO.ATTR.FIRE,
        Water = GameInfoVO.ATTR.WATER,
        Wind = GameInfoVO.ATTR.WIND,
        Holy = GameInfoVO.ATTR.HOLY,
        Curse = GameInfoVO.ATTR.CURSE,
        Heaven = GameInfoVO.ATTR.HEAVEN,
        Hell = GameInfoVO.ATTR.HELL,
    }

    public enum UnitGroupType
    {
        None = -1,
        Seiryu = UnitMasterVO.GROUP.SEIRYU,
        Byakko = UnitMasterVO.GROUP.BYAKKO,
        Suzaku = UnitMasterVO.GROUP.SUZAKU,
        Genbu = UnitMasterVO.GROUP.GENBU,
    }

    [Bound]
    public AttrGroupType SelectAttrType { get; private set; } = AttrGroupType.None;

    [Bound]
    public UnitGroupType SelectGroupType { get; private set; } = UnitGroupType.None;

    [Bound]
    public Toggle toggle { get; private set; } = null!;

    public void Initialize(Action<bool, AttrGroupType>? changed) => Listen(changed, SelectAttrType);

    public void Initialize(Action<bool, UnitGroupType>? changed) => Listen(changed, SelectGroupType);

    /// <summary>
    /// The type is fixed at this call: switching Water on later calls the handler with true and
    /// Water.
    /// </summary>
    private void Listen<T>(Action<bool, T>? changed, T type)
    {
        if (changed is null)
            Log.Error("トグルが押された際の挙動が設定されていません");
        else
            toggle.Change.Add(on => changed(on, type));
    }
}
