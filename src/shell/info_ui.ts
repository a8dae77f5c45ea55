import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Number of taps on the note that show the device's id, for the support. */
const tapsForDevice = 5;

/** Shows information about the player's account and this version of the game. */
export class InfoUI extends Component {
  labelReal!: Label;
  labelAppName!: Label;
  labelVersionName!: Label;
  clickInfoDescButtonTimes = 0;

  override onEnable(): void {
    const checked = sThirdPlatformUtil.isRealNameChecked();
    this.labelReal.text = i18n.t(checked ? 'info.isRealNameChecked' : 'info.isRealNameNotChecked');
    this.labelAppName.text = sThirdPlatformUtil.getAppName() ?? '';
    this.labelVersionName.text = `v${sThirdPlatformUtil.getVersionName()}`;
  }

  onInfoDescButton(): void {
    this.clickInfoDescButtonTimes++;
    if (this.clickInfoDescButtonTimes < tapsForDevice) return;
    this.clickInfoDescButtonTimes = 0;
    sGUI.openMessageBoxOKUI(sThirdPlatformUtil.getDeviceID() ?? '');
  }
}
