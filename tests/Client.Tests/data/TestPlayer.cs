using Orvane.VO;

namespace Client.Tests.data;

/// <summary>Puts a player and his units into the session of a <see cref="TestWorld"/>.</summary>
internal static class TestPlayer
{
    public const int Id = 1;

    public static PlayerVO LogIn(this TestWorld world, int rank = 100)
    {
        var player = RecordBinder.Empty<PlayerVO>();
        player.id = Id;
        player.rank = rank;
        player.memorial_collect_bonus = new MemorialCollectBonusVO();
        return world.Core.playerVO = player;
    }

    /// <summary>Gives the player a unit; a document without an owner is his.</summary>
    public static UnitVO Own(this TestWorld world, string unit)
    {
        var owned = RecordBinder.Read<UnitVO>(unit);
        owned.player_id = owned.player_id == 0 ? Id : owned.player_id;
        world.Core.unitVOs.Add(owned);
        return owned;
    }
}
