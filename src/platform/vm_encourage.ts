/*
 * Picks how the player pays for an offered reward, then runs that way and records the result. An
 * entry is resolved to its config row, and settings whose keys contain the row's id, together with
 * a saved count of earlier successes, decide the type. The view keeps the type it got from
 * `preEncourage` and hands it back to `encourage`, which doesn't choose again. Successful ways end
 * in `succeed`, which raises the count that the next choice reads. A failed video leads back to
 * `request`, so that another one is loaded for the next tap.
 */
import { type EncourageRow, sEncourageConfig } from '../data/encourage_config';
import { sEventConfig } from '../data/event_config';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { sChannelConfigManager } from './channel_config_manager';
import { sClientConfig } from './client_config';
import { EncourageMessageBoxUI } from './encourage_message_box_ui';
import { eEncourageType } from './encourage_type';
import { sGAnalytics } from './ganalytics';
import { LocalEncourage } from './local_encourage';
import { type EncourageEntry, GameApp, OfferRunner, PlayDays } from './owners';
import { eShowRewardedVideoAdError } from './thirdplatform';
import { VMAd } from './vm_ad';
import { VMShare } from './vm_share';

/** Text keys for errors of videos. For all others, "ad.userError" is used. */
const errorTexts: Record<number, string | undefined> = {
  [eShowRewardedVideoAdError.systemError]: 'ad.systemError',
  [eShowRewardedVideoAdError.notFinished]: 'ad.notEnded',
};

/**
 * Runs all offers that the player can get for a video. A view calls `preEncourage` when it is shown, shows the result with
 * an `EncourageIconUI`, and calls `encourage` when the player taps the button. It gives the reward only in the success
 * callback.
 */
export class VMEncourage extends OfferRunner {
  /** The setting `skipAd` at the start. If true, closed offers are paid by a video. */
  skipAd = false;

  /**
   * `skipAd` is copied once here, so a later change of that setting has no effect until the next
   * start. The other settings are looked up again at each use.
   */
  override start(): void {
    this.skipAd = sClientConfig.config.skipAd;
  }

  /**
   * More than a query: it reports a request and may start loading a video, so call it once per
   * showing and not on each redraw. An unknown entry gives `closed`, while undefined means that no
   * step of the setting applies.
   */
  preEncourage(entry: EncourageEntry): eEncourageType | undefined {
    const row = rowOf(entry);
    if (!row) {
      sGLog.error('getEncourageType error, encourageEntry is not exist!');
      return eEncourageType.closed;
    }
    const type = this.chooseType(row);
    if (type === undefined) sGLog.error('getEncourageType error! key:', row.id);
    else this.request(row, type);
    return type;
  }

  encourage(entry: EncourageEntry | undefined, type: eEncourageType | undefined, success?: () => void): void {
    const row = rowOf(entry);
    // The numeric enum also maps its values back to names, so a number that isn't a member gives
    // undefined here. `report` and `succeed` send that name.
    if (!row || type === undefined || eEncourageType[type] === undefined) {
      sGLog.error('encourage error! id:', row?.id ?? '', 'encourageType:', type);
      return;
    }
    this.report('encourageStart', row, type);
    const succeed = () => this.succeed(row, type, 'encourageFinished', success);
    switch (type) {
      case eEncourageType.rewardedVideoAd:
        sGViewModel
          .getModule(VMAd)
          .showRewardedVideoAd(adUnitOf(row), row.comment, (code) =>
            this.videoEnded(row, type, code, success),
          );
        break;
      case eEncourageType.share:
        sGViewModel.getModule(VMShare).share(i18n.t('share.shareTitle'), undefined, undefined, succeed);
        break;
      // These succeed synchronously: `success` has already run when `encourage` returns. With a
      // video or a share it runs later or not at all.
      case eEncourageType.free:
      case eEncourageType.interstitialAd:
        succeed();
        break;
    }
  }

  /** Opens a message box whose confirm button runs an offer. `callback` gets true if the offer succeeded. */
  openEncourageMessageBox(
    text: string,
    entry: EncourageEntry,
    callback?: (confirmed: boolean) => void,
    target?: object,
  ): void {
    // Without the prefab nothing opens, and `callback` isn't called either.
    const prefab = sGViewModel.getModule(GameApp).encourageMessageBoxPrefab;
    if (!prefab) return;
    sGUI.openDialogUI(
      prefab,
      (node) => node?.getComponent(EncourageMessageBoxUI)?.reset(text, entry, callback),
      target,
    );
  }

  /**
   * The setting is a list of steps with optional limits, and the first step whose limit isn't
   * reached wins. With "free:1,rewardedVideoAd:5,closed", a count of 0 gives `free`, 1 to 4 give
   * `rewardedVideoAd`, and from 5 on it is `closed`.
   */
  private chooseType(row: EncourageRow): eEncourageType | undefined {
    // The daily setting goes before the general one. It also decides which count is read below, so
    // the limits are compared with the matching count.
    const daily = textSetting(`${row.id}DailyEncourageType`);
    let steps = daily || textSetting(`${row.id}EncourageType`) || 'rewardedVideoAd';
    // Only a setting that is exactly "closed" is replaced. A list that ends in "closed" still
    // closes the offer once its earlier steps are used up.
    if (this.skipAd && steps === 'closed') steps = 'rewardedVideoAd';
    const times = sGGame.localModel.getModule(LocalEncourage).getEncourageTimes(row.id, !!daily);
    // A step without a limit matches at any count, so steps after it are never reached. A limit
    // that isn't a number parses to NaN, which makes the comparison false and skips the step.
    const name = steps
      .split(',')
      .map((step) => step.split(':'))
      .find(([, limit]) => !limit || times < Number.parseInt(limit, 10))?.[0];
    // `hasOwn` rejects inherited names such as "toString". A numeral like "0" can be a key of the
    // enum too, but it gives a name instead of a number, which the next line turns into undefined.
    const type = name && Object.hasOwn(eEncourageType, name) ? eEncourageType[name as never] : undefined;
    return typeof type === 'number' ? type : undefined;
  }

  private videoEnded(row: EncourageRow, type: eEncourageType, code: number, success?: () => void): void {
    if (code === 0) {
      this.succeed(row, type, 'encourageFinished', success);
      return;
    }
    const counters = sGGame.localModel.getModule(LocalEncourage);
    // The way around the video is open only if none was ready. A player who broke off a video gets
    // the message below instead.
    if (code === eShowRewardedVideoAdError.notReady && maySkip(row) && counters.canSkipAd()) {
      // The counter goes up whatever the answer is. If the answer is no, the offer is requested
      // again and stays available.
      sGViewModel.getModule(VMAd).showSkipRewardedVideoAd((ok) => {
        counters.addSkipAdTimes();
        if (ok) this.succeed(row, type, 'encourageSkipped', success);
        else this.request(row, type);
      });
      return;
    }
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t(errorTexts[code] ?? 'ad.userError'));
    this.request(row, type);
  }

  /**
   * The count is raised before `success` runs, so a view that calls `preEncourage` in its callback
   * already gets the type for the new count.
   */
  private succeed(
    row: EncourageRow,
    type: eEncourageType,
    event: 'encourageFinished' | 'encourageSkipped',
    success?: () => void,
  ): void {
    this.report(event, row, type, { encourageTypeAndID: `${eEncourageType[type]}_${row.id}` });
    sGGame.localModel.getModule(LocalEncourage).addEncourageTimes(row.id);
    success?.();
  }

  /** Reports that an offer is shown, and loads its video. */
  private request(row: EncourageRow, type: eEncourageType): void {
    this.report('encourageRequest', row, type);
    if (type === eEncourageType.rewardedVideoAd) {
      sGViewModel.getModule(VMAd).preShowRewardedVideoAd(adUnitOf(row), row.comment);
    }
  }

  /**
   * `event` is also the key in the event config. `more` is spread last, so its fields would
   * replace common ones of the same name.
   */
  private report(
    event: 'encourageRequest' | 'encourageStart' | 'encourageFinished' | 'encourageSkipped',
    row: EncourageRow,
    type: eEncourageType,
    more?: Record<string, string>,
  ): void {
    sGAnalytics.reportAnalytics(sEventConfig.config[event], {
      days: sGGame.localModel.getModule(PlayDays).getPlayDayCountForReport(),
      encourageID: row.id,
      encourageType: eEncourageType[type],
      ...more,
    });
  }
}

/**
 * Accepts an id or a finished row. A row is used as it is, without a lookup in the config.
 */
const rowOf = (entry?: EncourageEntry): EncourageRow | undefined =>
  typeof entry === 'string' ? sEncourageConfig.getEntry(entry) : entry;

/**
 * Used both for loading and for showing, so that the video shown belongs to the ad unit that was
 * loaded.
 */
const adUnitOf = (row: EncourageRow): string | undefined =>
  sChannelConfigManager.getRewardedVideoAdPosId(row.adId);

/** Whether the player can get the reward in another way when no video is available. */
const maySkip = (row: EncourageRow): boolean =>
  sClientConfig.config.skipAdType === 'share' || setting(`${row.id}EncourageSkipAd`) === true;

/** A setting whose key contains the id of an offer. */
const setting = (key: string): unknown =>
  Object.hasOwn(sClientConfig.config, key)
    ? (sClientConfig.config as Record<string, unknown>)[key]
    : undefined;

/**
 * Values of other types count as not set, because `chooseType` splits the result as text.
 */
const textSetting = (key: string): string => {
  const value = setting(key);
  return typeof value === 'string' ? value : '';
};
