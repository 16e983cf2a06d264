using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>The portrait of the home character. He leans a little to where the player points.</summary>
public sealed class LookFaceSceneController : FaceSceneController
{
    /// <param name="action">Runs when he is there, or at once for somebody who stands in the picture of his room already.</param>
    public void LoadNpcFaceScene(string path, Action action, UnitMasterVO unitMaster)
    {
        CancelFaceSceneLoading();
        _offset.Active = !unitMaster.HaveAnotherBgPath;
        if (unitMaster.HaveAnotherBgPath)
        {
            action();
            return;
        }
        loading = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(
            path,
            portrait =>
            {
                if (this == null)
                    return;
                CreateFaceScene(portrait, unitMaster);
                Animator!.StayAtHome();
                action();
            },
            place: this
        );
    }

    public void CancelFaceSceneLoading() => loading?.Dispose();

    /// <summary>A motion that happens once; then he waits on.</summary>
    public void PlayMotion(string triggerName)
    {
        if (created)
            Animator!.ActionAnimation(triggerName);
    }

    public override void Dispose()
    {
        CancelFaceSceneLoading();
        base.Dispose();
    }

    protected override void OnUpdate()
    {
        float aim = Math.Clamp(Stage.Pointer.Position.X / (Stage.DesignSize.X / 2), -1, 1);
        if (Math.Abs(aim - lean) < stillness)
            return;
        lean += (aim - lean) * Math.Min(1, Stage.Clock.Step * haste);
        _offset.Turn = -lean * mostTurn;
    }

    private const float mostTurn = 1.2f;
    private const float haste = 3;
    private const float stillness = 0.005f;

    private IDisposable? loading;
    private float lean;
}
