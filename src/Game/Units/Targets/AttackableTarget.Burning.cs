/*
 * Forwards a target's entry into and exit from burn volumes to two separate controllers on its
 * scene object, one for flame and one for radiation. Each controller is fetched or created on
 * first use and then kept in its field, so a target that meets no burn volume needs neither. The
 * burn rate is given on entry, the two values for burning on afterwards on exit.
 */
namespace Redoubt;

public abstract partial class AttackableTarget
{
    private UnitFlameBurnController? unitFlameBurnController;
    private UnitRadiationBurnController? unitRadiationBurnController;

    private UnitFlameBurnController FlameBurnController =>
        unitFlameBurnController ??= SceneObject.getOrCreateComponent<UnitFlameBurnController>();

    private UnitRadiationBurnController RadiationBurnController =>
        unitRadiationBurnController ??= SceneObject.getOrCreateComponent<UnitRadiationBurnController>();

    public void onEnterFlameBurnVolume(IDamageVolumeInflictor inflictor, float damageToApplyPerSecond) =>
        FlameBurnController.onEnterBurnVolume(inflictor, damageToApplyPerSecond);

    public void onExitFlameBurnVolume(
        IDamageVolumeInflictor inflictor, float burnTimeAfterExitFromDamageVolume,
        float extraBurnTimeAsFractionOfTimeInDamageVolume) =>
        FlameBurnController.onExitBurnVolume(
            inflictor, burnTimeAfterExitFromDamageVolume, extraBurnTimeAsFractionOfTimeInDamageVolume);

    public void onEnterRadiationBurnVolume(IDamageVolumeInflictor inflictor, float damageToApplyPerSecond) =>
        RadiationBurnController.onEnterBurnVolume(inflictor, damageToApplyPerSecond);

    public void onExitRadiationBurnVolume(
        IDamageVolumeInflictor inflictor, float burnTimeAfterExitFromDamageVolume,
        float extraBurnTimeAsFractionOfTimeInDamageVolume) =>
        RadiationBurnController.onExitBurnVolume(
            inflictor, burnTimeAfterExitFromDamageVolume, extraBurnTimeAsFractionOfTimeInDamageVolume);

    /// <summary>Only what is seen stops; the burn itself goes on.</summary>
    public void forceStopAllBurnEffects()
    {
        // Reads the field, not the property, so that stopping the effects on a target that has not
        // burnt doesn't create a controller.
        unitFlameBurnController?.forceStop();
        unitRadiationBurnController?.forceStop();
    }
}
