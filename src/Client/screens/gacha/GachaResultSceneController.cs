/*
 * Offers three ways to ask for a draw, by number, as five at once or with chosen items, and each
 * passes one title to Core.NotYet.Tell.
 */
namespace Orvane.SceneController;

/// <summary>Shows what a draw has brought.</summary>
public static class GachaResultSceneController
{
    public static void Load(string gachaCode, int count, Action? onApiReturnd, int timeRatio) => Core.NotYet.Tell("ガチャの結果");

    public static void LoadAsFiveShot(string gachaCode, Action? onApiReturnd) => Core.NotYet.Tell("ガチャの結果");

    public static void LoadAsSelect(string gachaCode, List<string> itemCodes, Action? onApiReturnd) => Core.NotYet.Tell("ガチャの結果");
}
