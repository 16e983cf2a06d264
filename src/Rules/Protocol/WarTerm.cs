namespace Rules.Protocol;

/// <summary>For how long the points of the forces are counted.</summary>
public enum WarTerm
{
    Week = 1,
    Month = 2,
}
