/*
 * Holds the cast of the sample battle and turns it into figures on the field. AddFighter builds
 * one of the party from a Person and hands the card to Fill. BringEnemies gives the enemies, which
 * are made once and used again, the looks and strength of a wave. LoadAll takes its list from
 * people, waves and fighters, so the fighters must be added before it runs. BringEnemies likewise
 * needs the enemies list filled; it is called for the first wave and again for each later one.
 */
using System.Numerics;
using Orvane.Battle.UI;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

// Who fights, and where they stand: near ones are larger.
public sealed partial class SampleFight
{
    /// <summary>
    /// Skills and Statuses are names parted by spaces, which Names splits and Fill turns into
    /// picture paths; an empty string means none. Turn runs from 0 to 1 and says how far the wait
    /// for the first move has come: 0.97 with 3.7 seconds a turn leaves about 0.11 seconds.
    /// </summary>
    private sealed record Person(
        string Code,
        Vector2 Home,
        bool FromAfar,
        string Attribute,
        string Special,
        int Hp,
        int MaxHp,
        int Mp,
        int MaxMp,
        float Turn,
        string Skills,
        string Statuses
    );

    /// <summary>
    /// The order counts: entry i gets card i, and PassTime offers the special state only to the
    /// first.
    /// </summary>
    private static readonly Person[] people =
    [
        new(
            "3101_01",
            new(-372, -70),
            true,
            "light",
            "灯台の一閃",
            1530,
            1780,
            152,
            190,
            0.6f,
            "ray heal shield wave",
            "sword_up leaf dome star_up boot_up target_up heart_up"
        ),
        new("3311_01", new(-98, -152), false, "fire", "目玉返し", 1284, 2010, 88, 120, 0.97f, "pan fire slash heal", "sword_up target_up"),
        new(
            "3231_01",
            new(-186, -60),
            true,
            "wind",
            "追い風の矢",
            396,
            1320,
            74,
            140,
            0.3f,
            "slash ray heal wave",
            "boot_up mushroom mute"
        ),
        new("3312_01", new(-292, -158), false, "holy", "鐘つき", 2210, 2320, 34, 90, 0.1f, "quake shield slash", ""),
    ];

    /// <summary>
    /// Entry i of a wave fills enemy i and stands at place i of enemyPlaces, so a wave needs at
    /// least as many entries as there are enemies.
    /// </summary>
    private static readonly (string Code, float Size)[][] waves =
    [
        [("0007", 1.2f), ("0001", 1.05f), ("0013", 1.08f)],
        [("0009", 1.2f), ("0002", 1.1f), ("0015", 1.08f)],
        [("0011", 1.2f), ("0005", 1.1f), ("0016", 1.08f)],
    ];

    private static readonly Vector2[] enemyPlaces = [new(168, -160), new(268, -34), new(392, -90)];

    private SampleFighter AddFighter(Person person, FaceCard card)
    {
        var unit = SampleRows.Units.Find(row => row.code == "code_unit_" + person.Code)!;
        var fighter = new SampleFighter(_fighter.Create(_field), isEnemy: false)
        {
            Card = card,
            Home = person.Home,
            StrikesFromAfar = person.FromAfar,
            Attribute = person.Attribute,
            Special = person.Special,
            CutInPicture = unit.xb_cutin_card_path_none_torn,
            MaxHp = person.MaxHp,
            Hp = person.Hp,
            Turn = person.Turn,
            TurnSeconds = person.FromAfar ? 4.4f : 3.7f,
            Mp = person.Mp,
            MaxMp = person.MaxMp,
        };
        fighter.Body.Sheet = Stage.Assets.Figure(unit.GetChipPath);
        // PutAt sets the position before it scales the body, since the Size of one with a card
        // comes from its y: -70 gives 1.08 + 0.133 = 1.213.
        fighter.PutAt(person.Home);
        fighter.Stand();
        Fill(card, unit, person);
        return fighter;
    }

    private void Fill(FaceCard card, UnitMasterVO unit, Person person)
    {
        card.NameText.Text = unit.name;
        card.Portrait.Sheet = Stage.Assets.Figure(unit.battle_face_path);
        card.Node.Find("Face")!.Get<RarityFrame>()!.Rarity = unit.rarity;
        card.Node.Find("Attribute")!.Get<Image>()!.Picture = Stage.Assets.Picture("icons/attribute-" + person.Attribute);
        // The cast keeps this from being a whole-number division, which would give 0 for anyone
        // below full: 396 of 1320 is 0.3.
        card.HpGauge.Begin((float)person.Hp / person.MaxHp);
        card.HpNumber.Begin(person.Hp);
        card.MpGauge.Begin((float)person.Mp / person.MaxMp);
        card.MpNumber.Begin(person.Mp);
        card.Statuses.Show([
            .. Names(person.Statuses).Select(status => new StatusSign(Stage.Assets.Picture("texture2d/buff_icon/buff_" + status))),
        ]);
        var skills = Names(person.Skills);
        for (int i = 0; i < card.Coins.Length; i++)
        {
            // Coins past the last skill are hidden, and skills past the last coin are left out.
            card.Coins[i].Node.Active = i < skills.Length;
            if (i < skills.Length)
                card.Coins[i].Icon = Stage.Assets.Picture("icons/" + skills[i]);
        }
    }

    /// <summary>Everything that comes later is there from the start, as before a real battle.</summary>
    private void LoadAll()
    {
        foreach (string effect in people.Select(static person => person.Attribute).Concat(["hit", "heal", "revive"]))
            Stage.Assets.Figure(EffectPath(effect));
        // The path is built from the code here but from row.graphic in BringEnemies; they name the
        // same figure only where graphic is "enemy_" plus the code.
        foreach (var (code, _) in waves.SelectMany(static wave => wave))
            Stage.Assets.Figure(EnemyPath("enemy_" + code));
        foreach (var fighter in fighters)
        {
            Stage.Assets.Picture(fighter.CutInPicture);
            Stage.Assets.Picture("texture2d/cutin/band_" + fighter.Attribute);
            Stage.Assets.Picture("texture2d/cutin/lines_" + fighter.Attribute);
        }
    }

    private static string EffectPath(string effect) => $"gameobject/ec/battle_effect_{effect}/battle_effect_{effect}_control";

    private static string EnemyPath(string graphic) => $"gameobject/enemy_chip/{graphic}/{graphic}_control";

    /// <summary>
    /// Uses the same enemies for another wave: the new Hp lifts IsDown, and PutAt brings back the
    /// opacity that Fall has faded.
    /// </summary>
    private void BringEnemies(int wave)
    {
        for (int i = 0; i < enemies.Count; i++)
        {
            var enemy = enemies[i];
            var (code, size) = waves[wave][i];
            var row = SampleRows.Enemies.Find(row => row.code == "code_enemy_" + code)!;
            enemy.Body.Sheet = Stage.Assets.Figure(EnemyPath(row.graphic));
            enemy.Home = enemyPlaces[i];
            // Has to be set before PutAt, which scales the body by it. An enemy has no card, so
            // its depth does not change the size.
            enemy.Size = size;
            enemy.MaxHp = enemy.Hp = row.max_hp * 2;
            // The head start outweighs the longer turns: with 5.2, 6.2 and 7.2 seconds a turn, the
            // three are ready after 5.2, 4.96 and 4.32 seconds, the last one first.
            enemy.Turn = 0.2f * i;
            enemy.PutAt(enemy.Home);
            enemy.Stand();
            enemy.Bar!.Active = true;
            enemy.Bar.Position = enemy.Home - new Vector2(0, 34);
            enemy.Bar.Find("Attribute")!.Get<Image>()!.Picture = Stage.Assets.Picture(SampleRows.AttributeIcon(row.attribute_kind));
            enemy.HpGauge.Begin(1);
        }
    }

    /// <summary>
    /// Without RemoveEmptyEntries an empty list would give one empty name, and Fill would ask for a
    /// status picture with no name.
    /// </summary>
    private static string[] Names(string list) => list.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
