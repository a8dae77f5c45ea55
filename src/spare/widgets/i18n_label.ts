import { Font } from '../../engine/assets';
import { Component } from '../../engine/component';
import { Label } from '../../engine/components/label';
import { sGLog } from '../../framework/g_log';
import { sGNode } from '../../ui/g_node';
import { sGRes } from '../../ui/g_res';
import { i18n } from '../../ui/i18n';
import { ResAutoRelease } from '../../ui/res_auto_release';

/** Shows the text of a key in the current language, with the font of this language. */
export class I18nLabel extends Component {
  bundleName = 'game';
  i18nID = '';
  private label: Label | null = null;
  private language = '';

  updateLabel(language: string): void {
    const { label } = this;
    if (!label) {
      sGLog.error('Failed to update localized label, label component is invalid!');
      return;
    }
    if (!language || language === this.language) {
      sGLog.error('Failed to update localized label, language is not changed!');
      return;
    }
    this.language = language;
    label.text = i18n.t(this.i18nID);
    const font = fontOf(label.font, language);
    if (font && font !== label.font) this.loadFont(label, font);
  }

  override onLoad(): void {
    this.label = this.getComponent(Label);
  }

  override onEnable(): void {
    this.updateLabel(i18n.curLang);
  }

  override onDisable(): void {
    sGRes.targetOff(this);
  }

  private loadFont(label: Label, path: string): void {
    this.node.active = false;
    // Loads for the label, because hiding the node disables this component and cancels its own loads.
    sGRes.loadResUniqueByCompWithBundle(this.bundleName, label, path, Font, (font) => {
      if (!this.isValid) {
        sGRes.releaseRes(font);
        return;
      }
      if (font) {
        label.font = path;
        sGNode.addUniqueComponent(this.node, ResAutoRelease).reset(path, font);
      }
      this.language = i18n.curLang;
      this.node.active = true;
    });
  }
}

/**
 * Replaces the language in a path: "fonts/zh/title" becomes "fonts/en/title". Empty if the path has no language folder.
 */
function fontOf(path: string, language: string): string {
  const parts = path.split('/');
  return parts.length < 3 ? '' : [...parts.slice(0, -2), language, parts.at(-1)].join('/');
}
