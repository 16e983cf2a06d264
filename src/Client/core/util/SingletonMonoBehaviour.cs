namespace Orvane.Util;

/// <summary>A component that a stage has once, whatever scene it came with. A second one removes itself and leaves its object alone.</summary>
public abstract class SingletonMonoBehaviour<T> : Component
    where T : SingletonMonoBehaviour<T>
{
    /// <summary>Null, with an error, when no object has one.</summary>
    public static T? Instance
    {
        get
        {
            if (instance == null)
                instance = Stage.Current.Root.GetBelow<T>();
            if (instance == null)
                Log.Error(typeof(T).FullName + " をアタッチしているGameObjectはありません");
            return instance;
        }
    }

    protected override void OnCreated()
    {
        if (instance == null || instance == this)
        {
            instance = (T)this;
            return;
        }
        Log.Error(
            $"{typeof(T).FullName} は既に他のGameObjectにアタッチされているため、コンポーネントを破棄しました. "
                + $"アタッチされているGameObjectは {instance.Node.Name} です."
        );
        Destroy();
    }

    /// <summary>Only now: while it was created, its template was still being built.</summary>
    protected override void OnStarted()
    {
        if (instance == this && Node.Parent != Stage.Root)
            Node.MoveTo(Stage.Root);
    }

    private static T? instance;
}
