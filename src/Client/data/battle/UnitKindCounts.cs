namespace Orvane.VO;

public class UnitKindCounts { }
