namespace BattleServer;

/// <summary>One status of a family in which the statuses of several abilities add up.</summary>
public sealed record StackedStatus(string code, BattleTimer.Schedule timer, int value, int attr = 1);
