/*
 * Sets out the battle controls in fixed states without a fight or a login. The template's sheet
 * gets its controls through the bound fields, and OnCreated fills them from the tables below and
 * from the master rows in SampleRows. Cards and skill buttons are matched to their table lines by
 * index, while the bars take the first and last enemy.
 */
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.SceneController;
using Scenes.ExpeditionMenu.Battle;
using Scenes.Shared;

namespace Orvane.Tools;

/// <summary>All controls of the battle at once, each in a state that the fight seldom shows.</summary>
public sealed class BattleControlsSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/BattleControls").Create();
}

public sealed class BattleControlsSheet : Component
{
    protected override void OnCreated()
    {
        // The tables must have at least as many lines as there are bound controls, or the index
        // runs out of range; surplus lines are not shown.
        for (int i = 0; i < _cards.Length; i++)
            Fill(_cards[i], people[i]);
        for (int i = 0; i < _skills.Length; i++)
            Fill(_skills[i], skills[i]);
        // Found by its name in the master rows, so renaming that skill there breaks this line.
        Node.GetBelow<SkillInfo>()!.Set(SampleRows.Skills.Find(static skill => skill.name == "強火")!);
        FillBars();
        _waveSign.Show(3, 3);
        _candleClock.Show(8.37, 90);
        _specialGauge.Initialize(164);
    }

    /// <summary>
    /// One line per card, in card order. Code is the unit code without its "code_unit_" prefix,
    /// Burnt is a share from 0 to 1, and Statuses holds picture names parted by spaces.
    /// </summary>
    private static readonly (string Code, int Hp, int MaxHp, int Mp, int MaxMp, float Burnt, FaceState State, string Statuses)[] people =
    [
        ("3101_01", 1530, 1780, 152, 190, 1, FaceState.Ready, "sword_up leaf dome"),
        ("3311_01", 1284, 2010, 88, 120, 1, FaceState.Chosen, "sword_up target_up"),
        ("3231_01", 296, 1320, 74, 140, 0.42f, FaceState.Waiting, "boot_up mushroom mute"),
        ("3312_01", 0, 2320, 34, 90, 0, FaceState.Fallen, ""),
    ];

    /// <summary>
    /// Left is what remains of Recast, and 0 means ready. The lines cover ready, still recovering
    /// (7 of 18) and not usable.
    /// </summary>
    private static readonly (string Icon, string Name, int Cost, int Recast, float Left, bool IsUsable)[] skills =
    [
        ("pan", "返しの一打", 24, 12, 0, true),
        ("fire", "強火", 38, 20, 0, true),
        ("slash", "千切り", 30, 18, 7, true),
        ("heal", "まかない", 96, 30, 0, false),
    ];

    /// <summary>
    /// Bound before OnCreated runs, which reads the length at once.
    /// </summary>
    [Bound]
    private FaceCard[] _cards = null!;

    [Bound]
    private Button[] _skills = null!;

    [Bound]
    private Node _enemyBar = null!;

    [Bound]
    private Node _bossBar = null!;

    [Bound]
    private WaveSign _waveSign = null!;

    [Bound]
    private CandleClock _candleClock = null!;

    [Bound]
    private BattleFCGaugeController _specialGauge = null!;

    private void Fill(FaceCard card, (string Code, int Hp, int MaxHp, int Mp, int MaxMp, float Burnt, FaceState State, string Statuses) one)
    {
        // A code missing from the master rows gives null and fails at the name below.
        var unit = SampleRows.Units.Find(row => row.code == "code_unit_" + one.Code)!;
        card.NameText.Text = unit.name;
        card.Portrait.Sheet = Stage.Assets.Figure(unit.battle_face_path);
        card.Node.Find("Face")!.Get<RarityFrame>()!.Rarity = unit.rarity;
        Draw(card.Node, SampleRows.AttributeIcon(unit.attribute_kind));
        card.HpGauge.Initialize(one.Hp, one.MaxHp);
        card.HpNumber.Begin(one.Hp);
        card.MpGauge.Initialize(one.Mp, one.MaxMp);
        card.MpNumber.Begin(one.Mp);
        card.Fuse.Burnt = one.Burnt;
        card.Statuses.Show(Signs(one.Statuses));
        card.State = one.State;
        // The exact comparison holds because the table has a literal 1 for a full fuse: the first
        // two cards have their special, those with 0.42 and 0 don't.
        card.HasSpecial = one.Burnt == 1;
    }

    private void Fill(Button button, (string Icon, string Name, int Cost, int Recast, float Left, bool IsUsable) skill)
    {
        var coin = button.Node.Find("Coin")!.Get<SkillCoin>()!;
        coin.Icon = Stage.Assets.Picture("icons/" + skill.Icon);
        coin.IsUsable = skill.IsUsable;
        coin.Recover(skill.Left, skill.Recast);
        Write(button.Node, "CostText", $"SP {skill.Cost}");
        Write(button.Node, "RecastText", $"CT {skill.Recast}");
        Write(button.Node, "NameText", skill.Name);
        // Both conditions must hold: "slash" is usable but has 7 left, "heal" has nothing left but
        // is not usable, so neither can be pressed.
        button.Interactable = skill is { IsUsable: true, Left: 0 };
    }

    /// <summary>
    /// Needs at least one displayable enemy; with just one, both bars show the same.
    /// </summary>
    private void FillBars()
    {
        Write(_enemyBar, "NameText", SampleRows.Enemies[0].name);
        Draw(_enemyBar, SampleRows.AttributeIcon(SampleRows.Enemies[0].attribute_kind));
        _enemyBar.Find("HpGauge")!.Get<UnitGaugeManager>()!.Initialize(50, 100);
        _enemyBar.GetBelow<StatusRow>()!.Show(Signs("boot_up mushroom"));

        var boss = SampleRows.Enemies[^1];
        Write(_bossBar, "NameText", boss.name);
        Draw(_bossBar, SampleRows.AttributeIcon(boss.attribute_kind));
        _bossBar.Find("Share")!.Get<NumberLabel>()!.Value = 64;
        var hp = _bossBar.Find("HpGauge")!.Get<UnitGaugeManager>()!;
        hp.Initialize(72, 100);
        // Starting at 72 and then changing to 64 makes the gauge take a loss, and it ends at the
        // 64 written in Share.
        hp.ChangeGauge(64, 100);
        _bossBar.Find("Barrier")!.Get<UnitGaugeManager>()!.Initialize(40, 100);
        _bossBar.Find("Stored")!.Get<NumberLabel>()!.Value = 12480;
        _bossBar.GetBelow<StatusRow>()!.Show(Signs("sword_up shield_up dome target_up boot_up leaf mushroom mute spiral boot_down"));
    }

    /// <summary>
    /// Dropping empty entries lets an empty text give no signs, as for the fallen fighter, rather
    /// than one with a broken picture path. "sword_up target_up" gives two signs in that order.
    /// </summary>
    private StatusSign[] Signs(string names) =>
        [
            .. names
                .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(name => new StatusSign(Stage.Assets.Picture("texture2d/buff_icon/buff_" + name))),
        ];

    private void Draw(Node control, string attribute) => control.Find("Attribute")!.Get<Image>()!.Picture = Stage.Assets.Picture(attribute);

    private static void Write(Node control, string label, string text) => control.Find(label)!.Get<Label>()!.Text = text;
}
