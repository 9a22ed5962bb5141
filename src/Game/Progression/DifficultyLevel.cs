/*
 * The steps of difficulty to which DifficultyManager maps the mission mode, to choose health
 * coefficients.
 */
namespace Redoubt;

public enum DifficultyLevel
{
    Medium,
    Hard,
    Survival,
}
