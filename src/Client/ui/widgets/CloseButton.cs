namespace Scenes.Shared;

/// <summary>On a button: a tap takes an object away for good.</summary>
public sealed class CloseButton : Component
{
    protected override void OnCreated()
    {
        if (closeObject == null)
            Log.Error("消すオブジェクトが設定されていません");
        else
            Get<Button>()!.Click.Add(closeObject.Destroy);
    }

    [Bound(Optional = true)]
    private Node? closeObject;
}
