/*
 * Numbers the chat's channels; 4 is left out, so members after the gap need explicit values.
 */
namespace Rules.Protocol;

/// <summary>Where something is said.</summary>
public enum ChatChannel
{
    Default = 0,
    World = 1,
    Guild = 2,
    Group = 3,
    Beginner = 5,
    Raid = 6,
    Free = 7,
    Event = 8,
    Favorite = 9,
    Personal = 10,
    Private = 11,
    System = 12,
    DisasterRaid = 13,
    Team = 14,
}
