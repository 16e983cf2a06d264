/*
 * Drives seeded battles through the game's own screens. The base class's Play calls Act once
 * before each frame. At home Act starts a battle through Begin, which musters a random party; in
 * battle it alternates spells of random touches with spells of rest. As the server's mood is
 * Prompt, no answers are tampered with and the base checks the battle after each frame. Each
 * choice draws from the one seeded chance, so one draw more or less changes all that follows for
 * that seed.
 */
using System.Numerics;
using Engine;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.ways.players;

/// <summary>
/// Fights one battle after the other, with anybody whom he has. In each he touches everything, whoever acts and whatever comes in; then he takes his
/// hands off for a while, and everybody must fight on.
/// </summary>
public sealed class HastyFighter(int seed) : ImpatientPlayer(seed, Mood.Prompt)
{
    protected override void Act()
    {
        // Both fields start at their defaults, so the first call turns touching on at once.
        if (--framesLeft <= 0)
        {
            isTouching = !isTouching;
            framesLeft = chance.Next(1, isTouching ? longestHurry : longestRest);
            // Ends a hold or drag left over from the last spell, so that no finger stays down
            // through the rest.
            stage.Pointer.Up(stage.Pointer.Position);
        }
        bool isFighting = App.core.currentBattle is { isBattleFinished: false };
        if (isFighting && isTouching)
        {
            // About five touches a second at sixty frames.
            if (chance.Next(12) == 0)
                Touch();
        }
        else if (stage.Clock.FrameCount % 30 == 0)
        {
            // Looked at twice a second. A running battle is left alone unless a dialog, a lesson's
            // light or a story holds it up.
            if (IsHome)
                Begin();
            else if (!isFighting || DialogManager.IsAnyInSight || Light is not null || StoryManager.Instance.IsStoryPlaying)
                GoOn();
        }
    }

    /// <summary>
    /// Frames, as an exclusive bound: a spell of touching lasts 1 to 299, a rest 1 to 1499.
    /// </summary>
    private const int longestHurry = 300;
    private const int longestRest = 1500;
    private const string hunted = "code_quest_raid_0003";

    private bool isTouching;
    private int framesLeft;

    /// <summary>Mostly a quest; now and then a duel or a raid.</summary>
    private void Begin()
    {
        BattleAuto.Instance.is_auto = chance.Next(2) == 0;
        // Of eight throws two mean a duel, one a raid and five a quest. A new player, or a duel
        // without an open season, falls through to the quest.
        switch (chance.Next(8))
        {
            case 0 or 1 when !isNew && PvpMasterVO.OpenSeason is { } season:
                var duellists = Muster(PartyVO.KINDS.PVP);
                var duels = App.proxy.pvpProxy;
                // The rivals are read only in the callback, once the answer has come.
                duels.GetRivalList(
                    (_, _) => SoloBattleScene.Load(duels.pvpRivalList[0].display_id, (int)PartyVO.KINDS.PVP, duellists, [], season.code),
                    "top.json",
                    season.code
                );
                break;
            case 2 when !isNew:
                var hunters = Muster(PartyVO.KINDS.MAIN);
                // Each step waits for the one before: the raid loads with the code of the room
                // just created.
                App.proxy.matchingProxy.Create(hunted, hunters, [], null, "", null, 0, room =>
                    App.proxy.matchingProxy.CallGhost(room, () =>
                        SoloBattleScene.LoadAsRaid(room.raid_code, hunters, [], null, null, hunted)
                    )
                );
                break;
            default:
                var quests = MasterVO.Instance.quest_masters.FindAll(static quest =>
                    quest is { ableToEnter: true, target_kind: (int)QuestTarget.Battle }
                    && (QuestKind)quest.kind is QuestKind.Main or QuestKind.Side or QuestKind.Free or QuestKind.Event
                );
                // The first ones are over before anything can happen.
                var quest = quests[chance.Next(quests.Count / 2, quests.Count)];
                Note(quest.code);
                const int kind = (int)PartyVO.KINDS.MAIN;
                QuestPlayer.Instance.PlayQuest(quest, Muster(PartyVO.KINDS.MAIN), [], null, isRetry: chance.Next(3) > 0, "", kind);
                break;
        }
    }

    private List<int> Muster(PartyVO.KINDS kind)
    {
        var party = new PartyVO { kind = (int)kind, leader_index = 0 };
        // Shuffling first makes it chance which of several units with the same code is kept; one
        // to four then join.
        var fighters = App.core.unitVOs.OrderBy(_ => chance.Next()).DistinctBy(static unit => unit.unit_code);
        foreach (var fighter in fighters.Take(chance.Next(1, 5)))
            party.AddUnitVO(fighter);
        (App.core.selectedPartyVOs, App.core.selectedPartyKind) = ([party], party.kind);
        return party.unitIdsFillZero;
    }

    /// <summary>He taps, holds, drags and lets go; now and then he stops the battle, or leaves the window.</summary>
    private void Touch()
    {
        // With the finger down, two times in three the touch is only dragged on or lifted;
        // otherwise a new one begins.
        if (stage.Pointer.IsDown && chance.Next(3) > 0)
        {
            if (chance.Next(2) == 0)
                stage.Pointer.Move(SomePlace());
            else
                stage.Pointer.Up(stage.Pointer.Position);
            return;
        }
        switch (chance.Next(120))
        {
            case < 2:
                stage.PressBack();
                break;
            case 2:
                LeaveWindow();
                break;
        }
        // Sought only now, since leaving the window may have let up to 99 frames pass.
        var place = SomePlace();
        stage.Pointer.Down(place);
        // Half the touches stay down, and later calls turn them into holds and drags.
        if (chance.Next(2) == 0)
            stage.Pointer.Up(place);
    }

    private Vector2 SomePlace()
    {
        List<Component> things =
        [
            .. stage.Root.GetAllBelow<DragBattleUnitIcon>(),
            .. stage.Root.GetAllBelow<ActionButton>(),
            .. stage.Root.GetAllBelow<TargetCursor>(),
            .. stage.Root.GetAllBelow<SpecialSkillIcon>(),
            .. chance.Next(5) == 0 ? stage.Root.GetAllBelow<UnitChipCursor>() : [],
            .. chance.Next(5) == 0 ? stage.KeyboardFocus.WithinReach() : [],
        ];
        // Zero is the middle of the stage.
        if (things.Count == 0)
            return default;
        var thing = things[chance.Next(things.Count)].Node;
        Note(thing.Name);
        return thing.ToStage(thing.Rect.Centre);
    }
}
