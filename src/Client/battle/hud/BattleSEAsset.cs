/*
 * Holds one SEData for each sound of the battle, and picks the one for a plain blow from the
 * weapon's kind. Users reach the component through Instance, which keeps it in a static field.
 */
using Orvane.Sound;

namespace Scenes.ExpeditionMenu.Battle;

/// <summary>The sounds of the battle.</summary>
public sealed class BattleSEAsset : Component
{
    public static BattleSEAsset Instance => Stage.Only(ref instance);

    /// <summary>
    /// These fields are readonly: a sound is changed inside its object, never by putting another in
    /// its place, so a reference taken earlier stays good.
    /// </summary>
    public readonly SEData unitAppear = new();
    public readonly SEData unitDeath = new();
    public readonly SEData skillCharge = new();
    public readonly SEData skillSelect = new();
    public readonly SEData enemyPop = new();
    public readonly SEData critical = new();
    public readonly SEData enemyDead = new();
    public readonly SEData bossDead = new();
    public readonly SEData limitBreakMax = new();
    public readonly SEData limitBreakCutin = new();
    public readonly SEData battleFinish = new();
    public readonly SEData arrow = new();
    public readonly SEData book = new();
    public readonly SEData cane = new();
    public readonly SEData doubleSword = new();
    public readonly SEData fist = new();
    public readonly SEData gem = new();
    public readonly SEData largeSword = new();
    public readonly SEData maul = new();
    public readonly SEData scythe = new();
    public readonly SEData shield = new();
    public readonly SEData spear = new();
    public readonly SEData spirit = new();
    public readonly SEData sword = new();
    /// <summary>
    /// GetNormalAttackSE never returns the two magic sounds; whoever needs them takes the fields
    /// directly.
    /// </summary>
    public readonly SEData unitMagic = new();
    public readonly SEData enemyMagic = new();

    /// <summary>The sound of a plain blow, by the kind of the weapon.</summary>
    public SEData? GetNormalAttackSE(string kind) =>
        kind switch
        {
            "01" => shield,
            "02" => sword,
            "03" => spear,
            "11" => doubleSword,
            "12" => fist,
            "13" => arrow,
            "21" => maul,
            "22" => largeSword,
            "23" => scythe,
            "31" => book,
            "32" => gem,
            "41" => cane,
            "42" => spirit,
            _ => null,
        };

    /// <summary>
    /// Handed to Stage.Only by reference, so that it can fill the field as well as read it.
    /// </summary>
    private static BattleSEAsset? instance;
}
