namespace Orvane.Core;

/// <summary>Where a developer's start-up puts the player. Nothing sets it in a released game.</summary>
public static class StartUp
{
    public static int field_id;
    public static int field_x;
    public static int field_y;
}
