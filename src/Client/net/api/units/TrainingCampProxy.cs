namespace Orvane.Proxy;

/// <summary>The training camp.</summary>
public partial class TrainingCampProxy : BaseProxy { }
