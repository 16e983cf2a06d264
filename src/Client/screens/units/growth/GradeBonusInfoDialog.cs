using Orvane.SceneController;

namespace Scenes.Unit.Grade;

/// <summary>What every step of affection brings.</summary>
public sealed class GradeBonusInfoDialog : DialogBase;
