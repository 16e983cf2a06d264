using Orvane.Core;

namespace Scenes.GachaResult;

/// <summary>Somebody comes in one of the ways that its animator knows, by lot: nobody comes as the one before him did.</summary>
public sealed class Entrance : Component
{
    public void Begin()
    {
        var ways = _animator.Clips.FindAll(static way => way.Name != last);
        last = ways[App.Chance.Next(ways.Count)].Name;
        _animator.Play(last);
    }

    /// <summary>He is there already.</summary>
    public void Stand() => _animator.Play(_animator.Clips[0].Name, normalizedTime: 1);

    private Animator _animator => Node.Get<Animator>()!;

    private static string last = "";
}
