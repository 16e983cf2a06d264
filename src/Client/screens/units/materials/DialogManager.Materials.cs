using Scenes.Unit.Enhancement;

namespace Orvane.SceneController;

public sealed partial class DialogManager
{
    /// <summary>The player looks where something can be had that a fighter needs.</summary>
    public static bool HasMaterialDialogChild
    {
        get
        {
            foreach (var child in instance.Node.Children)
                if (child.Has<MaterialInfoDialog>(out _))
                    return true;
            return false;
        }
    }
}
