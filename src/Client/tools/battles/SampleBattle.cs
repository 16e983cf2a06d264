using BattleServer;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

using Battle = BattleServer.Battle;

/// <summary>A battle from a file of <c>content/battles</c>, played to its result report by an automatic player.</summary>
public sealed class SampleBattle
{
    private const long firstMoment = 1_700_000_000_000;
    private const int stepMilliseconds = 500;

    private readonly Instance instance;
    private readonly AutomaticPlayer player;
    private long now = firstMoment;

    public SampleBattle(JObject snapshot, ulong seed)
    {
        var setup = new BattleSetup
        {
            battle_id = (int)snapshot["battle"]!["id"]!,
            snapshot = snapshot,
            masters = new SnapshotMasters(snapshot),
            random = new BattleServer.Random(seed),
            log_error = error => throw new InvalidOperationException("The battle caught a failure.", error),
        };
        instance = new Instance(setup, now);
        player = new AutomaticPlayer(instance.battle);
    }

    public Battle Battle => instance.battle;

    /// <summary>The result report, from the end of the battle on.</summary>
    public Document? Report => instance.report;

    /// <summary>The names that can be read.</summary>
    public static IEnumerable<string> Names =>
        Directory.EnumerateFiles(Folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    /// <summary>The snapshot out of a file that looks like the server's reply to a battle start.</summary>
    public static JObject ReadSnapshot(string name)
    {
        var reply = JObject.Parse(File.ReadAllText(Path.Combine(Folder, name + ".json")));
        var snapshot = (JObject)reply["local_battle"]!;
        snapshot["battle"] = reply["battle"]!["battle"];
        return snapshot;
    }

    /// <summary>Puts a group of the rows in place of all waves. Whoever the file does not know fights like its last boss.</summary>
    public static void MeetOnly(string group, JObject snapshot)
    {
        var battle = snapshot["battle"]!;
        if (snapshot[group] is null)
        {
            var wave = (JObject)snapshot[(string)battle["enemy_group_codes"]!.Last!]!.DeepClone();
            var like = (JObject)wave["enemy_units"]!.Last!;
            wave["enemy_units"] = new JArray(
                MasterVO.Instance.EnemyGroupMasterDic[group].enemy_unit_codes.Select((code, place) => Enemy(like, code, place))
            );
            snapshot[group] = wave;
        }
        battle["enemy_group_codes"] = new JArray(group);
    }

    /// <summary>Plays on as far as the messages are asked for. They end with the battle.</summary>
    public IEnumerable<Message> Play()
    {
        var command = AutomaticPlayer.Start;
        while (true)
        {
            if (command != null)
                foreach (var message in instance.listen(command, now))
                    yield return message;
            if (instance.terminate_flg)
                yield break;
            now += stepMilliseconds;
            foreach (var message in instance.step(now))
                yield return message;
            command = player.NextCommand();
        }
    }

    private static JObject Enemy(JObject like, string code, int place)
    {
        var (enemy, row) = ((JObject)like.DeepClone(), MasterVO.Instance.EnemyUnitMasterDic[code]);
        (enemy["id"], enemy["code"], enemy["pos"]) = ((int)like["id"]! + place, code, place + 1);
        (enemy["name"], enemy["size"], enemy["attribute_kind"]) = (row.name, row.size, row.attribute_kind);
        (enemy["attribute_barrier_kind"], enemy["attribute_barrier_hp"]) = (row.attribute_barrier_kind, row.attribute_barrier_hp);
        return enemy;
    }

    private static string Folder => Path.Combine(ContentFolders.Content, "battles");
}
