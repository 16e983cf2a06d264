using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

public sealed class MaterialWeaponListGroupSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "units/MaterialWeaponListGroup", "装備", "Weapon");
        page.SetAll(
            "Carrier | Weapon | NameText | LevelText | NewLevelText | ExpText | Exp | HaveWeaponNumText | Picked",
            "chip 3311 wait | texture2d/weapon_icon/weapon_3311_01 | よく焼けるフライパン | 3 | 5 | Exp.34/120 | 0.28 | 86/200 | 4本を選択中"
        );
        page.FillRows(
            "StatusList",
            "Text | DiffText | DiffText/Text",
            "攻撃力　+64 | + | 18",
            "会心率　+3% | + | 1%",
            "防御力　+20 | + | 6",
            "火耐性　+5% | + | 2%"
        );
        var weapons = App.core.playerVO.weapons;
        page.FillRows("Content", ".", [.. weapons.Take(24).Select(static _ => "+")]);
        for (int i = 0; i < 24; i++)
            page.Find("Content")![i]
                .Get<MultiSelectWeaponCell>()!
                .UpdateContent(new() { weaponVO = weapons[^(i + 1)], selectedIndex = i < 4 ? i + 1 : 0 });
    }
}

public sealed class PassiveWindowSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "units/PassiveWindow", "装備", "Weapon");
        page.SetAll(
            "WeaponPicture | NameText | WeaponLevelText | Carrier | NextText | NextUpArrow",
            "texture2d/weapon_icon/weapon_3101_01 | 灯り杖 | Lv.8/10 | 3101 | 使用する刻印を選択してください | +"
        );
        page.FillRows(
            "SlotList",
            "SlotNum | SelectFrame | RarityIcon | InfoText | LockIcon",
            "1 | - | interface/diamonds-3 | HPが15%上がる。 | +",
            "2 | + | interface/diamonds-1 | 回復力が5%上がる。 | -",
            "3 | - | controls/effect-none | Lv.10で開きます | -"
        );
        page.FillRows(
            "RequireItemParent",
            "FrameTexture | ItemIcon | ItemNameText | HaveNumText",
            "+ | 1150_0001 | 刻印の封蝋 | 12",
            "- | 1151_0001 | 特製の封蝋 | 1"
        );
        page.FillRows("Chances", "Sign | ProbablityText", $"{rarity}1 | 70%", $"{rarity}2 | 22%", $"{rarity}3 | 7%", $"{rarity}4 | 1%");
        page.FillRows(
            "LotteryParent",
            "RarityIcon | DescriptionText",
            $"{rarity}1 | HPが5%上がる。",
            $"{rarity}2 | HPが10%上がる。",
            $"{rarity}3 | HPが15%上がる。",
            $"{rarity}1 | SPが5%上がる。",
            $"{rarity}2 | SPが10%上がる。",
            $"{rarity}3 | SPが15%上がる。",
            $"{rarity}1 | 回復力が5%上がる。",
            $"{rarity}3 | 回復力が15%上がる。"
        );
    }

    private const string rarity = "interface/diamonds-";
}

/// <summary>Before the draw and after it.</summary>
public sealed class PassiveSelectDialogSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["confirmation"];

    public override void Enter(Stage stage, string state) =>
        stage.Root.SetAll(
            "SelectWindow | ConfirmationWindow | CurrentEffect/DescriptionText | UseIcon | UseName | UseHaveNum | UseLeftNum",
            "- | + | 回復力が5%上がる。 | 1150_0001 | 刻印の封蝋 | 12 | 11"
        );

    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "units/PassiveSelectDialog", "places/vault");
        dialog.SetAll(
            "SlotText | RequireItemIcon | RequireItemNameText | RequireItemHaveNum",
            "現在のスロット2の特殊効果 | 1150_0001 | 刻印の封蝋 | 11"
        );
        dialog.Find("CurrentLptteryItem")!.SetAll("DescriptionText", "回復力が5%上がる。");
        dialog.Find("NewLptteryItem")!.SetAll("DescriptionText", "回復力が15%上がる。");
    }
}

/// <summary>What he has learned, and the books that strengthen it.</summary>
public sealed class SkillBuildGroupSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["books"];

    public override void Enter(Stage stage, string state)
    {
        stage.Root.SetAll(
            "HeaderText | LearnedSkillListGroup | PowerUpSkillBookGroup | ToProoduceButton | ProduceButton",
            "強化素材選択 | - | + | - | +"
        );
        stage.Root.FillRows(
            "Books",
            "ItemIcon | BookName | SelectedCursor | IndexBadge | IndexBadgeText",
            [
                .. Enumerable
                    .Range(1, 9)
                    .Select(static book =>
                        $"0100_0000_03 | 老師の教え・奥付 | {(book < 4 ? "+" : "-")} | {(book < 4 ? "+" : "-")} | {book}"
                    ),
            ]
        );
        stage
            .Root.Find("ActiveAbilityInfoGO")!
            .SetAll(
                "LevelText | ExpText | ExpGauge | NextWord",
                "Lv.<color=#96291F>5</color>/10 | Exp.0/7 | 0 | 3冊で レベルがひとつ上がります"
            );
    }

    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "units/SkillBuildGroup", "闘士", "Unit");
        page.Find("Portrait")!.Set("face 3311 story_02");
        page.Find("UnitInfo")!.Get<UnitInfo>()!.Set(MasterVO.Instance.UnitMasterDic["code_unit_3311_01"]);
        page.FillRows(
            "Content",
            "SelectIcon | SkillIcon | SkillName | LevelText | EquippingIcon | LearnButtonGO",
            "- | - |  |  | - | +",
            "+ | 3311_01_1_01 | 強火 | Lv.4 | + | -",
            "- | 3311_01_2_01 | 返しの一打 | Lv.2 | + | -",
            "- | 3311_01_3_01 | まかない | Lv.2 | + | -",
            "- | 3407_01_1_01 | こねる | Lv.1 | - | -",
            "- | 3312_01_2_01 | 仮綴じ | Lv.1 | - | -"
        );
        var pane = page.Find("SelectedSkillInfo")!;
        pane.GetBelow<DetailSkillInfo>()!.Set(MasterVO.Instance.ActiveAbilityMasterDic["code_active_ability_3311_01_1_04"]);
        pane.Find("ActiveAbilityInfoGO")!
            .SetAll("LevelText | ExpText | ExpGauge | NextWord", "Lv.4/10 | Exp.2/5 | 0.4 | スキルの書　あと3冊でLv.5");
    }
}

public sealed class GrowthResultSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var screen = OpenScreen(stage, "units/growth/GrowthResult");
        screen.SetAll(
            "Portrait | TitleText | BeforeLevel | AfterLevel | PowerNum | NameText | CommentText | CostNum | SoulNext",
            "face 3311 story_02 | レベルアップ | 24 | 25 | 12,840 | ベッカ | 腹がへった。強くなった証拠だな。 | 15 | 次の段まで あと2つ"
        );
        screen.FillRows("Rewards", ".", "0000_0002 ×20", "1999_0005 ×5", "1020_0003 ×1");
        var unit = App.core.unitVOs.Find(static unit => unit.unit_code == "code_unit_3311_01")!;
        var before = unit.statusVO;
        screen.GetBelow<StatusDisplay>()!.SetData(before, isWeapon: false, isMemorialBonus: false, isBeginnerBonus: false);
        screen.GetBelow<AttrRegistDisplay>()!.SetData(before);
        screen.GetBelow<SoulRankLabel>()!.SetByLevel(12);
        screen.SetAll("DiffStatusDisplay/Hp | DiffStatusDisplay/Atk | DiffStatusDisplay/Def | DiffStatusDisplay/Mp", "+ | + | + | +");
        screen.SetAll(
            "DiffStatusDisplay/Hp/Text | DiffStatusDisplay/Atk/Text | DiffStatusDisplay/Def/Text | DiffStatusDisplay/Mp/Text",
            "64 | 12 | 8 | 2"
        );
    }
}
