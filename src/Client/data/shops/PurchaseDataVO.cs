namespace Orvane.VO;

public class PurchaseDataVO { }
