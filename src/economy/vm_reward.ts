import type { CurrencyRow } from '../data/currency_config';
import { GameDefine } from '../data/game_define';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGLog } from '../framework/g_log';
import { DoubleEncourageMessageBoxUI } from '../platform/double_encourage_message_box_ui';
import type { EncourageEntry } from '../platform/owners';
import { sGUI } from '../ui/g_ui';
import { CurrencyRewardUI } from './currency_reward_ui';
import type { eIconType } from './icon_type';
import type { GivenRewards } from './local_reward_result';
import { RewardRun } from './owners';
import type { Reward } from './reward';
import { RewardCard10UI } from './reward_card10_ui';
import { RewardCurrencyUI } from './reward_currency_ui';
import { RewardList } from './reward_list';
import * as look from './reward_look';
import { eRewardType } from './reward_type';
import { RewardUI } from './reward_ui';

export { eIconType } from './icon_type';

type Close = () => void;

const cardTypes = [eRewardType.card, eRewardType.card2Fragment];
const groupSize = 10;

/**
 * Shows received rewards, one dialog after another. Give the rewards to the player first, and then pass the result.
 * Also returns the names, icons and colours of rewards for other views.
 */
export class VMReward extends RewardRun {
  currentRewardList?: RewardList;
  /** The next entry to show. */
  currentRewardIndex = 0;
  showFinishCallback?: Close;

  /** The dialog that is open or loading. Each dialog has its own object. */
  private step?: { scene: Node | null; node?: Node };

  /** Ends the list if its dialog has disappeared without being closed. Otherwise it would block all later rewards. */
  override update(): void {
    if (this.isLost()) this.finish();
  }

  /** Shows a list. Without a list, shows the next reward of the current one. */
  openRewardResult(list?: GivenRewards, finished?: Close, encourageEntry?: EncourageEntry): void {
    if (list) {
      if (this.isLost()) this.finish();
      if (this.currentRewardList) {
        sGLog.error('openRewardResult twice!');
        return;
      }
      this.currentRewardList = list;
      this.currentRewardIndex = 0;
      this.showFinishCallback = finished;
    }
    this.showNext(encourageEntry);
  }

  openRewardCurrency(reward: Reward, encourageEntry?: EncourageEntry, closed?: Close): void {
    this.open(GameDefine.prefabCurrencyReward, (node) =>
      node.getComponent(CurrencyRewardUI)?.init(reward, encourageEntry, closed),
    );
  }

  /** Shows a pulled card, at first face down. */
  openPullCardRewardPage(reward: Reward, closed?: Close): void {
    this.open(GameDefine.prefabPullCardReward, (node) => node.getComponent(RewardUI)?.init(reward, closed));
  }

  /** Offers a reward, or twice the reward for a video. `callback` receives the player's choice. */
  openDoubleEncourageMessageBox(
    list: RewardList,
    encourageEntry?: EncourageEntry,
    callback?: (doubled: boolean) => void,
    target?: object,
  ): void {
    sGUI.openDialogUI(
      'prefabs/ui/double_encourage_message_box',
      (node) => node?.getComponent(DoubleEncourageMessageBoxUI)?.reset(list, encourageEntry, callback),
      target,
    );
  }

  /** Shows icons that fly from `start` to a counter, which then counts up. */
  _playCollectCurrencyTip(currency: CurrencyRow, from: number, to: number, start?: Node): void {
    sGUI.openNoticeUI('prefabs/ui/get_currency_tips', (node) =>
      node?.getComponent(RewardCurrencyUI)?.init((start ?? node!).toWorld(), currency, from, to),
    );
  }

  getName(type: eRewardType, id: number): string {
    return look.getName(type, id);
  }

  getCount(type: eRewardType, count?: number): string {
    return look.getCount(type, count);
  }

  getIcon(type: eRewardType, id: number, kind?: eIconType): string {
    return look.getIcon(type, id, kind);
  }

  isFragment(type: eRewardType): boolean {
    return look.isFragment(type);
  }

  getQuality(type: eRewardType, id: number): number {
    return look.getQuality(type, id);
  }

  getQualityColor(quality: number): number {
    return look.getQualityColor(quality);
  }

  private showNext(encourageEntry?: EncourageEntry): void {
    while (this.currentRewardList) {
      const list = this.currentRewardList;
      if (this.currentRewardIndex >= list.length) {
        this.finish();
        return;
      }
      const cards = this.takeTenCards(list);
      if (cards) {
        this.openStep(GameDefine.prefabCardReward10, (node, close) =>
          node.getComponent(RewardCard10UI)?.init(cards, close),
        );
        return;
      }
      const reward = list.getReward(this.currentRewardIndex++)!;
      const prefab = look.getDialog(reward.type);
      if (!prefab) continue;
      this.openStep(prefab, (node, close) => {
        node.getComponent(CurrencyRewardUI)?.init(reward, encourageEntry, close);
        node.getComponent(RewardUI)?.init(reward, close);
      });
      return;
    }
  }

  /** Takes the next ten rewards if all of them are cards. Otherwise returns undefined. */
  private takeTenCards(list: RewardList): RewardList | undefined {
    const next = list.getArray().slice(this.currentRewardIndex, this.currentRewardIndex + groupSize);
    if (next.length < groupSize || next.some(({ type }) => !cardTypes.includes(type))) return undefined;
    this.currentRewardIndex += groupSize;
    const cards = new RewardList();
    for (const { type, id, count } of next) cards.addUnqniue(type, id, count);
    return cards;
  }

  /** Opens a dialog of the list. The next reward follows when it closes, or immediately if the layout doesn't exist. */
  private openStep(prefab: string, init: (node: Node, close: Close) => void): void {
    const step: NonNullable<typeof this.step> = { scene: director.scene };
    this.step = step;
    const close = () => {
      if (this.step !== step) return;
      this.step = undefined;
      this.showNext();
    };
    this.open(
      prefab,
      (node) => {
        step.node = node;
        init(node, close);
      },
      close,
    );
  }

  private open(prefab: string, init: (node: Node) => void, failed?: Close): void {
    sGUI.openDialogUI(prefab, (node) => (node ? init(node) : failed?.()), this);
  }

  private isLost(): boolean {
    return !!this.step && (this.step.scene !== director.scene || this.step.node?.isValid === false);
  }

  private finish(): void {
    const finished = this.showFinishCallback;
    this.step = undefined;
    this.currentRewardList = undefined;
    this.currentRewardIndex = 0;
    this.showFinishCallback = undefined;
    finished?.();
  }
}
