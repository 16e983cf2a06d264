namespace BattleServer;

/// <summary>The damage of one hit and the factors that made it.</summary>
public readonly record struct HitDamage(
    int damage,
    float attr_ratio,
    float weapon_weaknes_ratio,
    int weapon_attr,
    float special_attack_ratio,
    float over_critical_ratio
);
