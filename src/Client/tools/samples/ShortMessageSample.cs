using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class ShortMessageSample : ISample
{
    public void Show(Stage stage) => ShortMessage.Show("装備は1部2章5節をクリアすると解放されます");
}
