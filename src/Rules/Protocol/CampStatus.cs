namespace Rules.Protocol;

/// <summary>Whether a party has left for its training camp.</summary>
public enum CampStatus
{
    NotStarted = 0,
    Running = 1,
}
