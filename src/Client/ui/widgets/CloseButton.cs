namespace Scenes.Shared;

/// <summary>On a button: a tap takes an object away for good.</summary>
public sealed class CloseButton : Component
{
    protected override void OnCreated()
    {
        if (_closeObject == null)
            Log.Error("消すオブジェクトが設定されていません");
        else
            Get<Button>()!.Click.Add(_closeObject.Destroy);
    }

    [Bound(Optional = true)]
    private Node? _closeObject;
}
