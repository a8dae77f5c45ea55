/*
 * Swaps the picture of a sprite for the one in the current language. Enabling the component
 * compares the language with the last one and, if the path differs, hides the node and loads the
 * new picture. The node's opacity returns when the load ends or the component is disabled.
 */
import { SpriteFrame } from '../../engine/assets';
import { Component } from '../../engine/component';
import { Sprite } from '../../engine/components/sprite';
import { sGLog } from '../../framework/g_log';
import { sGNode } from '../../ui/g_node';
import { sGRes } from '../../ui/g_res';
import { i18n } from '../../ui/i18n';
import { ResAutoRelease } from '../../ui/res_auto_release';

/** Shows the picture of the current language: "images/i18n/<language>/…". */
export class I18nSprite extends Component {
  bundleName = 'game';
  private sprite: Sprite | null = null;
  private language = '';
  private opacity = 255;
  private isLoading = false;

  updateSprite(language: string): void {
    const { sprite } = this;
    if (!sprite) {
      sGLog.error('Failed to update localized sprite, sprite component is invalid!');
      return;
    }
    if (!language || language === this.language) return;
    this.language = language;
    // Drops the first three folders: "images/i18n/zh/menu/title" leaves "menu/title". A shorter
    // path leaves nothing, and the sprite keeps its picture.
    const rest = sprite.frame.split('/').slice(3).join('/');
    const path = `images/i18n/${language}/${rest}`;
    if (!rest || path === sprite.frame) return;
    this.isLoading = true;
    // Hides the node by opacity, since deactivating it would call `onDisable` and cancel the load.
    this.node.opacity = 0;
    const done = (frame: SpriteFrame | null) => {
      this.isLoading = false;
      this.node.opacity = this.opacity;
      // If the picture is missing, the sprite keeps the old one, visible again.
      if (!frame) {
        console.log(`!!!!!!!!! i18n sprite is missing ${path}`);
        return;
      }
      sprite.frame = path;
      sGNode.addUniqueComponent(this.node, ResAutoRelease).reset(path, frame);
    };
    sGRes.loadResUniqueByCompWithBundle(this.bundleName, sprite, path, SpriteFrame, done, this);
  }

  override onLoad(): void {
    this.sprite = this.getComponent(Sprite);
    // Read before any load sets the opacity to 0, so that the right value can be restored.
    this.opacity = this.node.opacity;
  }

  override onEnable(): void {
    this.updateSprite(i18n.curLang);
  }

  override onDisable(): void {
    sGRes.targetOff(this);
    if (!this.isLoading) return;
    // Disabling cancels the load. The next activation loads the picture again.
    this.isLoading = false;
    // Otherwise `updateSprite` would see an unchanged language and return without loading.
    this.language = '';
    this.node.opacity = this.opacity;
  }
}
