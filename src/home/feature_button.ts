import type { AudioId } from '../data/audio_config';
import { type Content, use } from '../engine/build';
import { Component } from '../engine/component';
import { type Button, Sprite } from '../engine/components';
import { nameForGuide } from '../ui/g_global_node';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { iconButton } from '../ui/kit';
import { RedDot } from '../ui/widgets/reddot';
import type { HomeButton } from './home_button';

interface Feature {
  name: string;
  icon: string;
  text: string;
  /** Path of the dialog that the button opens, or a function that it calls instead. */
  dialog: string | (() => void);
  canShow(): boolean;
  /** True shows the red mark. Undefined if the button never has one. */
  hasWork?(): boolean;
  /** Sound of a tap. Undefined if the dialog plays its own sound. */
  sound?: AudioId;
  /** True if the button disappears as soon as `canShow()` returns false. Otherwise it stays until the page opens again. */
  hidesAtOnce?: boolean;
  /** Creates additional child nodes of the button. */
  content?: () => Content;
}

/** Shows a button in the drawer if its feature is available. */
class FeatureButton extends Component {
  button!: Button;
  feature!: Feature;

  override onLoad(): void {
    const { hasWork, dialog, hidesAtOnce } = this.feature;
    const { node } = this.button;
    if (hasWork) node.addComponent(RedDot).init(hasWork);
    node.on('click', typeof dialog === 'string' ? () => sGUI.openDialogUI(dialog) : dialog, this);
    this.schedule(() => {
      if (!node.active || hidesAtOnce) this.refresh();
    }, 1);
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  /** Sets the icon only for an available feature, so that pictures of other festivals aren't loaded. */
  private refresh(): void {
    const { node } = this.button;
    const isOpen = this.feature.canShow();
    if (isOpen) sGNode.findComponent(node, 'icon', Sprite)!.frame = this.feature.icon;
    node.active = isOpen;
  }
}

/** A button in the drawer that opens a dialog. Has a red mark while `hasWork()` returns true. */
export function featureButton(feature: Feature): HomeButton {
  const { name, text, canShow, hasWork, sound = '' } = feature;
  return {
    canShow,
    hasWork: hasWork && (() => canShow() && hasWork()),
    make(page) {
      const drawer = iconButton(name, '', { text, sound }, feature.content?.());
      nameForGuide(page, drawer);
      return { view: use(FeatureButton, { button: drawer, feature }), drawer };
    },
  };
}
