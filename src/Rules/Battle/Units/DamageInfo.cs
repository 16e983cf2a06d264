namespace BattleServer;

/// <summary>How a hit strikes; passives can depend on it.</summary>
public readonly record struct DamageInfo(bool critical, bool _double = false, bool counter = false);
