/*
 * Exercises members that the tests of screens do not reach. Small cases stand in the members
 * table, each with its expected value and a function that gets the Stage;
 * Each_does_what_its_name_says runs them by name after a login to the sample game. Cases that need
 * several steps, time that passes or a change of scene have tests of their own below. Those play
 * frames between the steps, because dialogs, scenes and destroyed nodes take effect only as the
 * stage runs.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Unit.Enhancement;
using FayeChannel = Faye.Channel;

namespace Client.Tests.core;

/// <summary>Members that no screen calls yet.</summary>
public sealed class UnopenedMembersTests : GameTest
{
    /// <summary>
    /// Expected and result are compared as boxed objects, so their types must match exactly: 1f is
    /// not equal to 1, and a null inside a tuple needs its cast to Node. The key is the name of the
    /// case in the test run.
    /// </summary>
    private static readonly Dictionary<string, (object? Expected, Func<Stage, object?> Call)> members = new()
    {
        ["the folders of packages"] = ((63, "Assets/BundleAssets/masters/", "Assets/BundleAssets/texture2d/battle_pass/"), static _ =>
        {
            string[] folders = AssetBundlePaths.buildTargetPaths;
            return (folders.Length, folders[0], folders[^1]);
        }),
        ["a count of downloads"] = (("スキップします", 0f, 0.5f, 1f, 0f), static _ =>
        {
            var count = new AssetDownloader(skip: true, checker: false);
            // With a total of 0 the progress is 0 and not the result of a division by zero. One of
            // four gives 0.5 rather than 0.25, so progress is no plain quotient; four of four
            // gives 1.
            float none = count.progress;
            (count.loadedCount, count.totalCount) = (1, 4);
            float half = count.progress;
            count.loadedCount = 4;
            float all = count.progress;
            count.Reset();
            return (count.path, none, half, all, count.progress);
        }),
        ["kinds of packages"] = ((typeof(Template), typeof(Picture)), static _ =>
            (AssetBundleManager.GetAssetTypeFor("gameobject/bg/a"), AssetBundleManager.GetAssetTypeFor("texture2d/tips/a"))
        ),
        ["a vector as text"] = ("x:1 y:2.5 z:-3", static _ => new Vector3(1, 2.5f, -3).ToStr()),
        ["a layer of the stage"] = (("Overlay", 5), static stage =>
        {
            var layer = new Node("Sign").Add<SortingLayer>();
            layer.Node.Add<Image>();
            (layer.layerName, layer.sortingOrder) = ("Overlay", 5);
            // The component hands its layer and order on to the node during a frame; read before
            // it, the node would not have them yet.
            stage.Frame();
            return (layer.Node.Layer, layer.Node.Order);
        }),
        ["the dialog of a material"] = ((false, true), static _ =>
        {
            bool before = DialogManager.HasMaterialDialogChild;
            DialogManager.Open(Dialogs.New<MaterialInfoDialog>());
            return (before, DialogManager.HasMaterialDialogChild);
        }),
        ["a screen's own backdrop"] = ("Window", static _ =>
        {
            var screen = new Node("File").Add<ScreenBase>();
            // The Modal under an inactive parent is made first, so a search that ignored Active
            // would return it and the case would tell "Hidden" instead of "Window".
            new Node("Modal", new Node("Hidden", screen.Node) { Active = false });
            new Node("Modal", new Node("Window", screen.Node));
            return screen.modalGO!.Parent!.Name;
        }),
        ["a canvas without bars"] = (((Node?)null, (Node?)null, 1f), static _ =>
        {
            var scaler = new Node("Canvas").Add<MyCanvasScaler>();
            scaler.SettingCanvasScaler();
            return (scaler.cullingLayer, scaler.top, scaler.rate);
        }),
        ["a line's marks and places"] = ((Colour.White, new Vector2(5, -3)), static _ =>
        {
            var connection = new Node("Connection").Add<ConnectLine>();
            connection.color = Colour.White;
            connection.Refresh();
            // The connection lies at the origin without a turn, so the target's place comes back
            // unchanged.
            return (connection.endPointImage!.Colour, connection.WorldToLocalPosition(new Node("Target") { Position = new(5, -3) }));
        }),
        ["channels by name"] = ("b a", static _ =>
        {
            string told = "";
            var set = new FayeChannel.Set();
            // One subscriber listens to three channels. After c is removed its message reaches
            // nobody, and the others are told in the order of the messages, hence "b a".
            set.Subscribe(["a", "b", "c"], new("a", message => told += (string?)message["channel"] + " "));
            set.Remove("c");
            foreach (string name in new[] { "b", "c", "a" })
                set.DistributeMessage(new JObject { ["channel"] = name });
            return told.Trim();
        }),
        ["messages that wait"] = ((2, 0), static _ =>
        {
            var notifier = new Faye.Notifier();
            notifier.Enqueue([]);
            notifier.Enqueue([]);
            int waiting = notifier.Count;
            notifier.Clear();
            return (waiting, notifier.Count);
        }),
    };

    /// <summary>
    /// Only the names go to the test runner; the functions are looked up in members when the test
    /// runs.
    /// </summary>
    public static TheoryData<string> Names => [.. members.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Each_does_what_its_name_says(string name)
    {
        SampleGame.LogIn();
        Assert.Equal(members[name].Expected, members[name].Call(Stage));
    }

    [Theory]
    [InlineData("{}", "'actor'")]
    [InlineData("""{ "actor": null }""", "'actor'")]
    public void A_battle_message_without_its_actor_fails_as_a_whole(string info, string told)
    {
        var message = JObject.Parse(info);
        // A missing actor and one that is null must fail alike, with the name of the field in the
        // message. Assert.Throws accepts exactly InvalidDataException, so a null reference that
        // slipped through would fail the test.
        foreach (Action read in new Action[] { () => InfoReader.ReadTick(message), () => InfoReader.ReadBurst(message) })
            Assert.Contains(told, Assert.Throws<InvalidDataException>(read).Message);
        // The stance readers stop at battle_index, which both messages lack as well.
        foreach (Action read in new Action[] { () => InfoReader.ReadStance(message), () => InfoReader.ReadStanceEnd(message) })
            Assert.Contains("'battle_index'", Assert.Throws<InvalidDataException>(read).Message);
    }

    /// <summary>Area and quests of one victory.</summary>
    [Fact]
    public void News_that_is_put_together_goes_on_once_as_the_last_part_says()
    {
        SampleGame.LogIn();
        var told = new List<string>();
        var news = Dialogs.New<NewReleaseDialog>();
        news.SetAria(MasterVO.Instance.area_masters[0], () => told.Add("area"));
        // The second part brings its own callback, which takes the place of the first: after Hide
        // only "quests" is told, and once.
        news.SetQuest(MasterVO.Instance.quest_masters.Take(2), () => told.Add("quests"));
        DialogManager.Open(news);
        Play(1);
        news.Hide();
        Play(1);
        Assert.Equal(["quests"], told);
    }

    [Fact]
    public void Whoever_waits_at_the_door_to_raids_hears_nothing_of_a_scene_that_is_left()
    {
        SampleGame.LogIn();
        int returns = 0;
        var door = RaidRecruitingManager.instance;
        // Counts the returns; leaving for another scene must not count as one, so it has to stay
        // 0.
        door._returnCallback = () => returns++;
        ScreenManager.Open(door, backModal: true);
        Play(0.5);
        SceneLoader.Instance.LoadSceneAsync(SceneName.Unit);
        PlayUntil(() => !SceneLoader.Instance.IsSwitching);
        // The variable still refers to the old object, so door == null can only be true because
        // the comparison treats a destroyed component as null.
        Assert.Equal((0, true), (returns, door == null));
    }

    /// <summary>It may have come with a scene.</summary>
    [Fact]
    public void What_a_stage_has_once_outlives_its_scene()
    {
        var scene = new Node("Scene");
        // The component sits inside the scene on purpose. A frame lets it register before the
        // scene is destroyed, and another lets the destruction happen, after which it must still
        // be alive.
        var first = new Node("First", scene).Add<Only>();
        Frame();
        scene.Destroy();
        Frame();
        Assert.True(first != null && Only.Instance == first);
        new Node("Second").Add<Only>();
        Frame();
        // The second instance is turned away with a logged message, which says that the component
        // is already attached to another object; Instance stays the first.
        Expect("は既に他のGameObjectにアタッチされているため");
        Assert.Same(first, Only.Instance);
    }

    [Fact]
    public void A_list_of_lessons_that_is_filled_again_names_each_once()
    {
        SampleGame.LogIn();
        var list = TutorialListDialog.Build("SoloBattle");
        var content = list.Node.Find("List")!;
        int lessons = content.ChildCount;
        list.Initialize("SoloBattle", null);
        // A name without lessons leaves the list as it was, just as filling it with the same name
        // again adds no rows.
        list.Initialize("Nowhere", null);
        Assert.Equal(lessons, content.ChildCount);
        // Without this an empty list would pass the comparison above, since 0 equals 0.
        Assert.NotEqual(0, lessons);
    }

    /// <summary>
    /// A type of its own gives the test an Instance that no other class shares.
    /// </summary>
    private sealed class Only : SingletonMonoBehaviour<Only>;
}
