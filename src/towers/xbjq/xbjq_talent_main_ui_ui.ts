/*
 * Assigns the talents to their places in the tree and keeps the next one to learn in view. Opening
 * the tree jumps there at once; a completed talent or a reset scrolls there within a second. The
 * button for resetting talents is a separate component that works directly on
 * `LocalTalentPackage`.
 */
import { Component } from '../../engine/component';
import type { Button, ScrollView } from '../../engine/components';
import { sGGame } from '../../framework/g_game';
import { sClientConfig } from '../../platform/client_config';
import { sLocalTalentEvent } from './local_talent_event';
import { type LocalTalent, LocalTalentPackage } from './local_talent_package';
import type { XbjqTalentInfoUI } from './xbjq_talent_info_ui';

/** The talent tree of the hero. */
export class XbjqTalentMainUIUI extends Component {
  /** Index i shows the talent with id i + 1. */
  infoNodeArray!: XbjqTalentInfoUI[];
  scrollview!: ScrollView;

  override onLoad(): void {
    for (const [i, info] of this.infoNodeArray.entries()) info.init(i + 1);
  }

  override onEnable(): void {
    this._scrollToUpgradeTalent(0);
    const upgraded = (talent: LocalTalent) => {
      // Levels in between don't scroll, so the button stays in place for repeated taps.
      if (talent.isFullLevel()) this._scrollToUpgradeTalent(1);
    };
    sGGame.on(sLocalTalentEvent.upgrade, upgraded, this);
    sGGame.on(sLocalTalentEvent.resetByDebug, () => this._scrollToUpgradeTalent(1), this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** Scrolls to the talent that the player can learn next. */
  _scrollToUpgradeTalent(seconds: number): void {
    const talents = sGGame.localModel.getModule(LocalTalentPackage);
    // If no talent can be learnt, the index is -1 and `at(-1)` selects the last talent.
    const next = this.infoNodeArray.findIndex((_, i) => talents.isCanUpgrade(i + 1));
    const { node } = this.infoNodeArray.at(next)!;
    const { scrollview } = this;
    const { x } = scrollview.scrollOffset;
    // Centres the talent: at y -900 in a view 600 high, the offset is 900 - 300 = 600.
    scrollview.scrollToOffset({ x, y: -node.y - scrollview.view.height / 2 }, seconds);
  }
}

/** Resets all talents. Visible only in development mode. */
export class XbjqResetTalentButton extends Component {
  button!: Button;

  override onEnable(): void {
    this.button.node.active = sClientConfig.config.devMode;
    this.button.node.on('click', () => sGGame.localModel.getModule(LocalTalentPackage).resetByDebug(), this);
  }

  override onDisable(): void {
    // Pairs with `onEnable()`. Otherwise each time the button is shown would add another listener.
    this.button.node.targetOff(this);
  }
}
