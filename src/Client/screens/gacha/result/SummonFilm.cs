using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.GachaResult;

/// <summary>
/// Makes a film of the books that were drawn. All look common when they fly up; the best of them shows step by step what it is, and then all land on the
/// shelf. Somebody of the player's house brings them, each time another.
/// </summary>
public sealed class SummonFilm : Component
{
    /// <summary>Who brings the books next time. His drawings are to be there when the film begins.</summary>
    public static string ChooseBearer()
    {
        var bearers = App.core.unitVOs.Select(static unit => unit.unitMaster.GetChipPath).Where(static path => path != bearer).ToList();
        if (bearers.Count > 0)
            bearer = bearers[App.Chance.Next(bearers.Count)];
        return bearer;
    }

    /// <summary>Before it begins.</summary>
    public void Prepare(List<GachaResultRewardVO> rewards)
    {
        this.rewards = rewards;
        best = rewards.FindIndex(reward => reward.rarity == rewards.Max(static other => other.rarity));
        foreach (var reward in rewards)
        {
            var book = Dialogs.New<GachaResultNoteBook>(_books);
            book.Initialize(reward);
            book.Look(common);
            book.Node.Active = false;
            books.Add(book);
        }
        _light.Colour = lights[0];
        _sparks.Emits = false;
        _bearer.WhenLoaded<FigureSheet>(bearer, sheet => _bearer.Sheet = sheet);
        manner = manners[App.Chance.Next(manners.Length)];
        _bearer.Play(_coming, loop: true);
    }

    private const float secondsToFly = 0.7f;
    private const float secondsToLand = 0.4f;
    private const float chosenScale = 2.4f;

    private const int common = 1;

    /// <summary>In which light a book shows itself, by what it seems to be.</summary>
    private static readonly Colour[] lights =
    [
        new(1, 0.93f, 0.75f, 0.4f),
        new(1, 0.68f, 0.38f, 0.7f),
        new(0.66f, 0.86f, 1, 0.9f),
        new(1, 0.87f, 0.42f),
    ];

    private static readonly SEData enhanceSE = new(),
        chargingSE = new(),
        listInSE = new();

    /// <summary>How he lets go of the books.</summary>
    private static readonly string[] manners = ["win_R", "magic_R", "damage_R", "attack_R"];

    private static string bearer = "";

    [Bound]
    private Node _books = null!,
        _source = null!;

    [Bound]
    private Image _light = null!;

    [Bound]
    private Sparks _sparks = null!;

    [Bound]
    private Figure _bearer = null!;

    /// <summary>How he comes.</summary>
    [Bound]
    private string _coming = "dash_R";

    private readonly List<GachaResultNoteBook> books = [];
    private List<GachaResultRewardVO> rewards = [];
    private int best;

    /// <summary>What the best one seems to be, so far.</summary>
    private int shown = common;
    private string manner = manners[0];

    // The film's clip calls these, in this order.

    private void Throw()
    {
        _bearer.Play(manner, ended: () => _bearer.Play("wait_R", loop: true));
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.PAGE);
        for (int i = 0; i < books.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / books.Count + 0.6f);
            var book = books[i].Node;
            book.Active = true;
            book.Position = _source.Position;
            book.Scale = new(0.2f);
            Fly(book, books.Count == 1 ? new(0, 60) : new(cos * 410, 70 + sin * 170), 0.9f, secondsToFly, i * 0.03f);
        }
    }

    private void Choose()
    {
        _books.Parent!.Get<Animator>()!.Play("show");
        books[best].Rest(secondsToFly);
        books[best].Node.Index = books.Count - 1;
        Fly(books[best].Node, new(0, 40), chosenScale, secondsToFly);
    }

    /// <summary>What it holds wants to come out: it may be more than it seems.</summary>
    private void Rise()
    {
        _sparks.Emits = true;
        if (shown >= Math.Min(rewards[best].rarity, lights.Length))
            return;
        books[best].Look(++shown);
        _light.Colour = lights[shown - 1];
        SoundManager.Instance.PlaySE(enhanceSE);
        var book = books[best].Node;
        Tween
            .Chain(
                Tween.Scale(book, chosenScale * 1.18f, 0.07f).Ease(Easing.QuadOut),
                Tween.Scale(book, chosenScale, 0.16f).Ease(Easing.CubicOut)
            )
            .Start();
    }

    private void Land()
    {
        _sparks.Emits = false;
        SoundManager.Instance.PlaySE(rewards[best].isRare ? chargingSE : listInSE);
        for (int i = 0; i < books.Count; i++)
        {
            books[i].Look(rewards[i].rarity);
            books[i].Rest(secondsToLand);
            Fly(books[i].Node, ResultShelf.PlaceOf(i, books.Count), 1, secondsToLand);
        }
    }

    private static void Fly(Node book, Vector2 place, float scale, float seconds, float delay = 0) =>
        Tween
            .Together(Tween.Place(book, place, seconds).Ease(Easing.CubicOut), Tween.Scale(book, scale, seconds).Ease(Easing.CubicOut))
            .After(delay)
            .Start();
}
