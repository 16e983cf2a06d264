/*
 * Checks the dialog that asks for the player's name, against the local server: when its field
 * takes typing, and what is left after a refusal. AskForFirstName opens it as the tutorial does,
 * while the first test opens it as an ordinary change of name. The field's IsOpen tells whether
 * typing reaches it.
 */
using Client.Tests.net;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Home;

namespace Client.Tests.ui;

public class NameChangeDialogTests : OnlineTest
{
    [Fact]
    public void A_name_that_the_server_refuses_leaves_the_old_one_and_the_question()
    {
        LogInAndWait();
        string before = App.core.playerVO.name;
        bool isChanged = false;
        var dialog = Dialogs.New<NameChangeDialog>();
        dialog.Initialize(() => isChanged = true);
        DialogManager.Open(dialog);
        var field = Find("InputField").Get<Engine.TextField>()!;
        // Whoever sees the question can type at once.
        PlayUntil(() => field.IsOpen);

        // An empty name is what the server refuses here. The callback must not run, the old name
        // stays, and the dialog is still open below the message.
        field.Text = "";
        Tap("SubmitButton");
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Play(1);
        Tap("ConfirmButton");
        Play(1);

        Assert.False(isChanged);
        Assert.Equal(before, App.core.playerVO.name);
        Assert.True(IsShown("NameChangeDialog(Clone)"));
        // He goes on writing without another tap.
        Assert.True(field.IsOpen);
    }

    [Fact]
    public void A_first_name_is_typed_wherever_the_player_has_tapped_before()
    {
        var field = AskForFirstName();
        PlayUntil(() => field.IsOpen);

        Tap("TitleText");
        Play(0.1);
        // A tap on the title, beside the field, must not take the typing away from it.
        Assert.True(field.IsOpen);
    }

    /// <summary>Enter has sent the name, and the next one belongs to the message.</summary>
    [Fact]
    public void Nobody_goes_on_writing_below_a_message()
    {
        var field = AskForFirstName();
        PlayUntil(() => field.IsOpen);

        field.Text = "";
        Stage.Keyboard.Press(Engine.EditKey.Enter);
        PlayUntil(() => IsShown("ConfirmDialog(Clone)"));
        Play(1);
        // While the message is open no field may hold the keyboard, or the next Enter would go to
        // the name instead of closing the message.
        Assert.Null(Stage.Keyboard.Field);
        Stage.PressKey('\r');
        Play(1);

        Assert.False(IsShown("ConfirmDialog(Clone)"));
        // With the message gone, the field takes the keyboard back without a tap.
        Assert.True(field.IsOpen);
    }

    /// <summary>The lesson begins anew for him.</summary>
    [Fact]
    public void Whoever_left_the_game_after_his_first_name_finds_it_when_he_is_asked_again()
    {
        var field = AskForFirstName();
        // The field begins with the name the player already has, and the first naming offers no
        // way to cancel.
        Assert.Equal((App.core.playerVO.name, false), (field.Text, IsShown("CancelButton")));
    }

    /// <summary>
    /// Returns as soon as the dialog is opened, when the field may not take typing yet; callers
    /// that type wait for IsOpen first.
    /// </summary>
    private Engine.TextField AskForFirstName()
    {
        LogInAndWait();
        var dialog = Dialogs.New<NameChangeDialog>();
        dialog.InitializeAtTutorial(static () => { });
        DialogManager.Open(dialog);
        return Find("InputField").Get<Engine.TextField>()!;
    }
}
