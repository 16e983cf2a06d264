namespace BattleServer.Tests;

static class Heard
{
    /// <summary>What the battle has told of this kind since the last time that anyone asked for messages.</summary>
    public static List<Document> Infos(this Instance instance, string info_type) =>
        [
            .. instance
                .listen([], SnapshotBuilder.NOW)
                .Select(message => message["data"].Object)
                .Where(data => data["info_type"].Text == info_type)
                .Select(data => data["info"].Object),
        ];

    /// <summary>The battle indexes of an action's targets.</summary>
    public static IEnumerable<int> Targets(this Document action) => action["targets"].List.Select(target => target["battle_index"].Int);
}
