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
  /** Path of the dialog that it opens, or what it does instead. */
  dialog: string | (() => void);
  canShow(): boolean;
  /** Left out where nothing ever waits. */
  hasWork?(): boolean;
  /** Played by a tap. Left out where the dialog's own sound is enough. */
  sound?: AudioId;
  /** Further parts of the button, made for each page. */
  content?: () => Content;
}

/** Shows a button of the drawer while its feature is open. */
class FeatureButton extends Component {
  button!: Button;
  feature!: Feature;

  override onLoad(): void {
    const { hasWork, dialog } = this.feature;
    const { node } = this.button;
    if (hasWork) node.addComponent(RedDot).init(hasWork);
    node.on('click', typeof dialog === 'string' ? () => sGUI.openDialogUI(dialog) : dialog, this);
    this.schedule(() => {
      // What has just closed stays until the player comes back.
      if (!node.active) this.refresh();
    }, 1);
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  /** The picture of a festival is fetched in its days only. */
  private refresh(): void {
    const { node } = this.button;
    const isOpen = this.feature.canShow();
    if (isOpen) sGNode.findComponent(node, 'icon', Sprite)!.frame = this.feature.icon;
    node.active = isOpen;
  }
}

/** A button in the drawer that opens a dialog, and wears a mark while there is something to do in it. */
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
