namespace Redoubt;

/// <summary>Fades through one value from 0 (invisible) to 1.</summary>
public interface IFadeable
{
    float getAlpha();

    void setAlpha(float alpha);
}
