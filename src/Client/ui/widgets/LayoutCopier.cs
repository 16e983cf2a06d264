namespace Scenes.Shared;

/// <summary>Fills a layout while it is being built. No screen uses it.</summary>
public sealed class LayoutCopier : Component
{
    public void CreateCopies()
    {
        if (_copyObject == null)
        {
            Log.Error("コピーするオブジェクトが設定されていません");
            return;
        }
        for (int i = 0; i < createCount; i++)
            _copyObject.Copy(Node);
    }

    [Bound]
    public int createCount = 10;

    [Bound(Optional = true)]
    private Node? _copyObject;
}
