import { SpriteFrame } from '../engine/assets';
import { Component } from '../engine/component';
import { Sprite } from '../engine/components/sprite';
import { sGLog } from '../framework/g_log';
import { sGNode } from './g_node';
import { sGRes } from './g_res';
import { playerAge } from './owners';
import { ResAutoRelease } from './res_auto_release';

/** Replaces its sprite's picture by the file with the same name in the folder of the player's age. */
export abstract class PerAgeSprite extends Component {
  bundleName = 'game';
  private age = 0;

  protected abstract artAge(age: number): number;
  /** Path of the same picture in another age's folder. Undefined for a picture that doesn't change with the age. */
  protected abstract pathOf(path: string, artAge: number): string | undefined;
  protected abstract restOpacity(): number;

  override onEnable(): void {
    this.age = 0;
    const age = playerAge();
    if (age) this.updateSprite(this.artAge(age));
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  /** Path of the picture for the player's current age. */
  get picture(): string {
    const age = playerAge();
    return (age && this.pathOf(this.getComponent(Sprite)?.frame ?? '', this.artAge(age))) || '';
  }

  updateSprite(age: number): void {
    const sprite = this.getComponent(Sprite);
    if (!sprite) {
      sGLog.error('Failed to update localized sprite, sprite component is invalid!');
      return;
    }
    if (!age || age === this.age) return;
    this.age = age;
    const path = this.pathOf(sprite.frame, age);
    if (path && path !== sprite.frame) this.change(sprite, path);
  }

  /** Hides the node until the new picture is loaded. */
  protected change(sprite: Sprite, path: string): void {
    this.node.opacity = 0;
    // Otherwise the old picture would be loaded too.
    sprite.enabled = false;
    sGRes.loadResUniqueByCompWithBundle(
      this.bundleName,
      this,
      path,
      SpriteFrame,
      (frame) => {
        this.node.opacity = this.restOpacity();
        sprite.enabled = true;
        if (!frame) {
          sGLog.error(`!!!!!!!!! age sprite is missing ${path}`);
          return;
        }
        sprite.frame = path;
        sGNode.addUniqueComponent(this.node, ResAutoRelease).reset(path, frame);
      },
      this,
    );
  }
}

/** The path without its first `folders` folders. */
export const fileOf = (path: string, folders: number): string => path.split('/').slice(folders).join('/');
