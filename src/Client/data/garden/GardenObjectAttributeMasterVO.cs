/*
 * Adds a code to the status values it inherits; a garden object finds its row under its own code,
 * not under attribute_code.
 */
namespace Orvane.VO;

public class GardenObjectAttributeMasterVO : StatusVO
{
    public string code;
}
