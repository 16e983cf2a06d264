using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The score attack.</summary>
public sealed class ScoreAttackProxy : BaseProxy
{
    /// <summary>Which scores keep or raise the player's grade. The veil stays up for the scene that follows.</summary>
    public void LoadBorder(Action? loadEndAction) =>
        loader.GetJSON(
            "/api/score_attacks/borders.json",
            callback: reply =>
            {
                App.core.playerVO.score_attack_member.SetBorder((JObject)reply);
                loadEndAction?.Invoke();
            },
            errorCallback: static request =>
            {
                SceneLoader.Instance.HideHTTPConnectionModal();
                // A cut line has been told already.
                if (AppLoader.HasRefused(request))
                    DialogManager.Open(
                        ConfirmDialog.Build("確認", "スコアアタックのボーダーが取得できませんでした。", App.GoOnAfterFailure, "確認")
                    );
            },
            nonModalHide: true
        );

    /// <param name="collBack">Gets the rewards; it is for the caller to add them.</param>
    public void Skip(Action<List<RewardItemVO>> collBack) => loader.PostJSON("/api/score_attacks/skip.json", callback: reply =>
        {
            App.core.playerVO.score_attack_member.skipable = false;
            collBack(DecodeAll<RewardItemVO>(reply));
        });
}
