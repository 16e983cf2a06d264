using Orvane.SceneController;
using Orvane.TapStart;

namespace Orvane.Tools;

/// <summary>The film with which the game begins: <c>./play --shot OpeningMovie FILE.png SECONDS</c> draws any moment of it.</summary>
public sealed class OpeningMovieSample : ISample
{
    public void Show(Stage stage)
    {
        var film = Dialogs.New<OpeningMovieScreen>();
        film.Initialize(null, null, onSkipButton: false, onEndButton: true, isTargetTitle: false);
        ScreenManager.Open(film, behindHeader: false, backModal: true);
    }
}
