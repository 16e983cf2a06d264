namespace Orvane.Battle.UI;

/// <summary>Where nothing else answers: a tap there lets go of the fighter whose skills are open.</summary>
public sealed class EmptyField : Component, IClickable
{
    public void OnClick(PointerEvent pointer) => Node.GetAbove<BattleUIManager>()!.panelManager.Release();
}
