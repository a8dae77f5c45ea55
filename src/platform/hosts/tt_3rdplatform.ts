/*
 * Adapts the mini-game platform to ByteDance: screen recording, sharing with a video, analytics,
 * and the player's record in the cloud database. `init` must run before a recording starts,
 * because it attaches the recorder handlers that keep the recording state and emit the game's
 * events. The cloud methods first fetch the player's open ID and then share `hasData`, which a
 * load or a successful save sets and which decides whether a save updates or adds.
 */
import { director } from '../../engine/director';
import { sGLog } from '../../framework/g_log';
import { sGTime } from '../../framework/g_time';
import { i18n } from '../../ui/i18n';
import type { BannerBand } from '../banner_band';
import { gameRecordEvent } from '../game_record_event';
import type { AnalyticsParams, DoneOk, InitParams, ShareContent } from '../thirdplatform';
import { hostRuntimes } from './host_runtimes';
import { MiniGamePlatform } from './mini_game_platform';
import type { Collection, ShareOptions } from './mini_game_runtime';

/** The adapter for the ByteDance mini-game runtime. */
export class TT3rdPlatform extends MiniGamePlatform {
  shareImageURL = 'share.jpg';

  private recording = false;
  private startGameRecordTime = 0;

  /**
   * The default is read only if no runtime is passed, so another one can be given without
   * `hostRuntimes.bytedance`.
   */
  constructor(band: BannerBand, runtime = hostRuntimes.bytedance!) {
    super(runtime, band);
  }

  protected override get loginType(): string | undefined {
    return this.openIDType;
  }

  override init(params: InitParams): boolean {
    super.init(params);
    // The recorder is optional in the runtime. Without it no handler is attached, `recording`
    // stays false, and starting or stopping does nothing.
    const recorder = this.runtime.getGameRecorderManager?.();
    recorder?.onStart(() => {
      // Follows the recorder's own event and not the request in `startGameRecord`, so a start that
      // never happens doesn't count as recording.
      this.recording = true;
      this.startGameRecordTime = sGTime.timestamp();
      director.emit(gameRecordEvent.start);
    });
    recorder?.onStop(({ videoPath }) => {
      this.recording = false;
      // Listeners get seconds, so 15500 ms arrive as 15.5, whereas `getGameRecorderTime` returns
      // milliseconds.
      const seconds = (sGTime.timestamp() - this.startGameRecordTime) / 1000;
      director.emit(gameRecordEvent.stop, videoPath, seconds);
    });
    return true;
  }

  override getUserInfo(callback?: (ok: boolean, nickname?: string, avatar?: string) => void): void {
    if (this.userInfo) callback?.(true, this.userInfo.nickName, this.userInfo.avatarUrl);
    else callback?.(false);
  }

  protected override shareOptions(title: string, query: string, videoPath: string): ShareOptions {
    // An empty path leaves the channel undefined, which makes it a share without a video.
    return { channel: videoPath ? 'video' : undefined, title, query, extra: { videoPath } };
  }

  protected override withPicture(content: ShareContent): ShareContent {
    // `||` also replaces an empty URL. The copy leaves the caller's object unchanged.
    return { ...content, imageUrl: content.imageUrl || this.shareImageURL };
  }

  override hasOpenData(): boolean {
    return true;
  }

  override reportAnalytics(event: string, params?: AnalyticsParams): void {
    // The services get the translated name of the event, the runtime gets its key.
    this.reportToServices(i18n.t(`analytics.${event}`), params);
    this.runtime.reportAnalytics?.(event, params ?? {});
  }

  // --- screen recorder --------------------------------------------------------------------------------------

  override hasGameRecorder(): boolean {
    return true;
  }

  override startGameRecord(duration: number): void {
    this.runtime.getGameRecorderManager?.()?.start({ duration });
  }

  override stopGameRecord(): void {
    this.runtime.getGameRecorderManager?.()?.stop();
  }

  override isGameRecording(): boolean {
    return this.recording;
  }

  override getGameRecorderTime(): number {
    return this.recording ? sGTime.timestamp() - this.startGameRecordTime : 0;
  }

  // --- the player's record in the runtime's cloud database --------------------------------------------------

  private get players(): Collection {
    return this.runtime.cloud!.database().collection('playerInfo');
  }

  override saveRemoteData(record: Record<string, unknown>, callback?: DoneOk): void {
    this.fetchOpenID((_ok, openID) => {
      if (!openID) {
        callback?.(false);
        return;
      }
      // Takes the database's own fields out of a loaded record, so they aren't written back as
      // data. The open ID serves as the document's key instead.
      const { _id, _openid, ...data } = record;
      const success = () => {
        sGLog.info('the remote record is saved');
        this.hasData = true;
        callback?.(true);
      };
      const fail = () => {
        sGLog.info('the remote record cannot be saved');
        callback?.(false);
      };
      // An update needs an existing document, so the first save adds one under the open ID, where
      // `doc(openID)` finds it later. Loading first tells whether it exists.
      if (this.hasData) this.players.doc(openID).update({ data, success, fail });
      else this.players.add({ data: { _id: openID, ...data }, success, fail });
    });
  }

  override loadRemoteData(
    _key: string,
    callback?: (ok: boolean, record?: Record<string, unknown>) => void,
  ): void {
    if (!callback) return;
    this.fetchOpenID((_ok, openID) => {
      if (!openID) {
        callback(false);
        return;
      }
      this.players.where({ _openid: openID }).get({
        success: ({ data }) => {
          sGLog.info('remote records found:', data.length);
          // An empty result resets this to false, so the next save adds a document.
          this.hasData = data.length > 0;
          // A player without a record gets `true` and an empty object, which keeps a new player
          // apart from a failed request.
          callback(true, data[0] ?? {});
        },
        fail: () => callback(false),
      });
    });
  }
}
