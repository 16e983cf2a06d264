namespace Orvane.Extensions;

public static class GameObjectExtensions
{
    /// <summary>The first object of that name, this one or below it.</summary>
    public static Node? FindDeep(this Node node, string name, bool includeInactive = false) =>
        node.Name == name ? node : node.Find(name, includeInactive);

    /// <summary>The first component of its kind whose object bears that name.</summary>
    public static T? FindDeep<T>(this Node node, string name, bool includeInactive = false)
        where T : Component => node.GetAllBelow<T>(includeInactive).Find(component => component.Node.Name == name);

    /// <summary>Hides it and shows it again at once, so that it begins anew.</summary>
    public static void Refresh(this Node node)
    {
        node.Active = false;
        node.Active = true;
    }

    /// <summary>Puts it into a layer with all below it, whatever layers those had.</summary>
    public static void SetLayerRecursively(this Node node, string layer)
    {
        node.Layer = layer;
        foreach (var child in node.Children)
            child.SetLayerRecursively(layer);
    }

    public static Tween FadeOut(this Node node, float duration) => Tween.Opacity(node, 0, duration).Start();

    public static Tween FadeIn(this Node node, float duration) => Tween.Opacity(node, 1, duration).Start();
}
