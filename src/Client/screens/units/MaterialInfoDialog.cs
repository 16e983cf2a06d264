using Orvane.SceneController;

namespace Scenes.Unit.Enhancement;

/// <summary>Where a material can be had.</summary>
public sealed class MaterialInfoDialog : DialogBase;
