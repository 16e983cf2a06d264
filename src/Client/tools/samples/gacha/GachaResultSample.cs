/*
 * Plays the gacha result scene with a made-up draw of ten rewards, handed straight to
 * GachaResultSceneController.LoadFinished. Show logs in and starts the draw; Enter skips the film
 * and then brings up one part of the scene. Most states show a single reward through Present,
 * while one and choice start another draw through Begin. The list from Ten ties it together: its
 * order is what the indexes in Enter refer to.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.GachaResult;

namespace Orvane.Tools;

/// <summary>Ten draws with everything that can come: people new and known, a weapon, a book and things. Played from its film on.</summary>
public sealed class GachaResultSample : ISample
{
    public IReadOnlyList<string> States =>
        ["shelf", "new", "known", "weapon", "skill", "item", "rare", "entrance", "album", "one", "choice"];

    /// <summary>
    /// Logs in first, because Ten looks up a weapon among the player's own.
    /// </summary>
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Draw(ordinary, Ten());
    }

    /// <summary>
    /// Expects the result scene to be the current one, since the controller is cast without a
    /// check. The film is skipped for all states; shelf has no case below and stops there.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        var scene = (GachaResultSceneController)SceneLoader.Instance.GetCurrentController()!;
        scene.OnMovieSkip();
        switch (state)
        {
            case "rare":
                Present(stage, 4);
                break;
            case "entrance":
                // Plays the entrance by itself, without the RewardEffectGroup that Present uses.
                // The node may still be hidden, hence hiddenToo and the switch to active before
                // the routine starts.
                var entrance = stage.Root.GetBelow<GachaResultHighRarityUnitEffect>(hiddenToo: true)!;
                entrance.Node.Active = true;
                entrance.StartRoutine(entrance.EffectExec(Person("3332")));
                break;
            case "new":
                Present(stage, 2);
                break;
            case "known":
                Present(stage, 6);
                break;
            case "weapon":
                Present(stage, 5);
                break;
            case "skill":
                Present(stage, 3);
                break;
            case "item":
                Present(stage, 7);
                break;
            case "album":
                scene.OnClickSkip();
                break;
            case "one":
                Begin(ordinary, [Person("3332")]);
                break;
            case "choice":
                // Keeps the rewards that carry a unit. Of the ten these are six; the weapon and
                // the three things drop out.
                Begin(redrawn, Ten().FindAll(static reward => reward.unit is not null));
                break;
        }
    }

    /// <summary>One of them alone, as it comes out of its book.</summary>
    private static void Present(Stage stage, int index)
    {
        // The index has to mean the same reward on the shelf and in Ten. Index 6, for example, is
        // 3311, made with isNew false, which is why the state known asks for it.
        var group = stage.Root.GetBelow<RewardEffectGroup>(hiddenToo: true)!;
        group.Node.Active = true;
        stage.Root.GetBelow<ResultShelf>()!.Present(index);
        group.Show(Ten()[index], isSkip: false, lookBack: false, isRedoingGacha: false);
    }

    /// <summary>Another draw, whose film has been skipped.</summary>
    private static void Begin(string gacha, List<GachaResultRewardVO> rewards)
    {
        DummySceneController.Load(() => Draw(gacha, rewards));
        // The controller is looked up again after the wait, because Draw has asked for another
        // result scene and the one Enter held belongs to the earlier draw.
        Utils.DelayCall(untilEntered, static () =>
        {
            var scene = (GachaResultSceneController)SceneLoader.Instance.GetCurrentController()!;
            scene.OnMovieSkip();
            scene.OnClickSkip();
        });
    }

    /// <summary>
    /// Has to outlast the change of scene: the callback in Begin casts whatever controller is
    /// current by then.
    /// </summary>
    private const float untilEntered = 2;
    private const string ordinary = "code_gacha_0002_0001";
    private const string redrawn = "code_gacha_0014_0001";

    private static void Draw(string gacha, List<GachaResultRewardVO> rewards) =>
        GachaResultSceneController.LoadFinished(gacha, new GachaResultVO { items = rewards }, null);

    /// <summary>
    /// Builds new rewards on each call. Moving an entry means changing the indexes that Enter
    /// passes to Present.
    /// </summary>
    private static List<GachaResultRewardVO> Ten() =>
        [
            Person("3403", isNew: false),
            Thing("code_item_1040_0001", 1),
            Person("3412"),
            Thing("code_item_0100_0000_03", 1),
            Person("3332"),
            Weapon("3311"),
            Person("3311", isNew: false),
            Thing("code_item_1004_0001", 3),
            Person("3407"),
            Person("3313", isNew: false),
        ];

    private static GachaResultRewardVO Person(string number, bool isNew = true) =>
        new()
        {
            unit = UnitVO.FindByCode($"code_unit_{number}_01")!,
            quantity = 1,
            isNewUnit = isNew,
        };

    private static GachaResultRewardVO Thing(string code, int count) => new() { item = new(code, count), quantity = count };

    /// <summary>Its first special effect comes along.</summary>
    private static GachaResultRewardVO Weapon(string number)
    {
        // This is the player's own weapon, not a copy, so the abilities set below stay on it after
        // the sample. The player must own one whose code contains the number.
        var weapon = App.core.playerVO.weapons.Find(weapon => weapon.weapon_code.Contains(number))!;
        // Goes from the weapon's first slot code to the slot's master, and from there to the first
        // ability that slot can give. The new list replaces whatever abilities the weapon had.
        var slot = MasterVO.Instance.weapon_passive_slot_masters.Find(slot => slot.code == weapon.master!.weapon_passive_slot_codes[0])!;
        var effect = slot.GetPassiveGachaMasterVOs[0];
        weapon.weapon_passive_abilities = [new() { passive_ability_code = effect.passive_ability_code, rarity = effect.rarity }];
        return new()
        {
            weapons = [weapon],
            quantity = 1,
            isNewThing = true,
        };
    }
}
