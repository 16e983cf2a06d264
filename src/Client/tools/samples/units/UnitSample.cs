using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The fighters' room.</summary>
public sealed class UnitSample : ISample
{
    public IReadOnlyList<string> States => ["status", "skills", "weapons", "book", "levels", "soul", "gifts"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        UnitSceneController.Load("code_unit_3311_01");
    }

    public void Enter(Stage stage, string state)
    {
        string[] toggles = state switch
        {
            "status" => ["MainMenuGroup/Btn_Status"],
            "skills" => ["MainMenuGroup/Btn_Skill"],
            "weapons" => ["MainMenuGroup/Btn_Equipment"],
            "book" => ["MainMenuGroup/Btn_PowerUp"],
            "soul" => ["TabMenuGroup/Btn_Enhancement", "PowerUpMenuGroup/Btn_Enhancement"],
            "gifts" => ["TabMenuGroup/Btn_Enhancement", "PowerUpMenuGroup/Btn_Gift"],
            _ => ["TabMenuGroup/Btn_Enhancement"],
        };
        foreach (string toggle in toggles)
            stage.Root.Find("UnitUIGO")!.FindPath(toggle)!.Get<Toggle>()!.IsOn = true;
    }
}
