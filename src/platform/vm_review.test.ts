/*
 * Drives the review prompt, its saved record, the feedback dialog and the meal reminders with a
 * simulated screen and clock. The modules are built once and shared, so state carries over from
 * test to test. The first test needs a record without an answer and therefore has to run before
 * the second, which leaves one for good. `guided` and `giftsOpen` stand for the state of other
 * systems, and the tests flip them between steps.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { node } from '../engine/build';
import { director } from '../engine/director';
import { setHost } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { LocalReview } from './local_review';
import { DailyGifts, GuideState, Publisher } from './owners';
import review from './prefabs/ui/review';
import reviewFeedback from './prefabs/ui/review_feedback';
import { sThirdPlatformEvent } from './third_platform_event';
import { sThirdPlatformUtil } from './third_platform_util';
import { VMNotification } from './vm_notification';
import { VMReview } from './vm_review';

const week = 7 * 86400000;
let guided = false;
let giftsOpen = false;

class Guide extends GuideState {
  /**
   * Reads the variable at each call, so a test can change the answer after the module was added.
   */
  isGuideOpened = () => guided;
}
class Gifts extends DailyGifts {
  isSystemOpen = () => giftsOpen;
}

const bench = new Bench();
let vmReview: VMReview;
let record: LocalReview;

beforeAll(() => {
  bench.show(() => node('Canvas', { w: 720, h: 1280 }));
  sGUI.reset();
  sGGame.localModel.addModule(Gifts);
  record = sGGame.localModel.addModule(LocalReview);
  sGGame.localModel.init();
  sGViewModel.addModule(Guide);
  sGViewModel.addModule(VMNotification);
  vmReview = sGViewModel.addModule(VMReview);
});

test('asks once per start, after the second check-in, when no dialog or guide is open', () => {
  // The empty implementation keeps a real dialog from opening, so the later updates don't run
  // under one.
  const open = vi.spyOn(sGUI, 'openSystemUI').mockImplementation(() => {});
  const checkin = (day: number) => sGGame.emit('sLocalCheckinBeginnerEventType.checkin', day);
  vmReview.start();
  sGUI.renameTopName('world_map');
  checkin(1);
  vmReview.update();
  // Day 2 makes the request pending. It has to survive two blocked updates, one during the guide
  // and one under "shop", and is only used up in the main view.
  checkin(2);
  guided = true;
  vmReview.update();
  guided = false;
  sGUI.renameTopName('shop');
  vmReview.update();
  expect(open).not.toHaveBeenCalled();
  sGUI.renameTopName('map_home_bottom');
  vmReview.update();
  // A second check-in changes nothing, because `shown` stays true until the next `start`. The list
  // of calls must still have one entry.
  checkin(2);
  vmReview.update();
  expect(open.mock.calls).toEqual([['prefabs/ui/review']]);
  vmReview.stop();
});

test('does not ask again within a week, nor ever after an answer', async () => {
  const canvas = director.scene!;
  const ask = async (touched: string) => {
    canvas.addChild(review());
    await bench.run(0.5);
    await bench.tap(`review/${touched}`);
  };
  await ask('later');
  // "later" only starts a wait: false right away, true after 7 × 86,400,000 = 604,800,000 ms.
  expect(record.canReview()).toBe(false);
  bench.host.advance(week);
  expect(record.canReview()).toBe(true);
  const rate = vi.spyOn(sThirdPlatformUtil, 'rate');
  await ask('rate');
  expect(rate).toHaveBeenCalled();
  // The same week that ended the wait after "later" must not end it now. This tells a final answer
  // from a postponed one.
  bench.host.advance(week);
  expect(record.canReview()).toBe(false);
  expect(bench.find('review')).toBeNull();
});

test('feedback is trimmed and sent, but not if it is empty', async () => {
  const sent: string[] = [];
  class Reader extends Publisher {
    override sendFeedback(text: string): boolean {
      sent.push(text);
      return false;
    }
  }
  sGViewModel.addModule(Reader);
  // The blank text must not reach `sendFeedback`, and the other one loses its outer spaces, so
  // `sent` gets a single entry.
  for (const text of ['  ', ' 太难了 ']) {
    director.scene!.addChild(reviewFeedback());
    await bench.run(0.5);
    await bench.type('review_feedback/content', text);
    await bench.tap('review_feedback/confirm');
    // The dialog must close in both rounds, even though `sendFeedback` returned false in the
    // second.
    expect(bench.find('review_feedback')).toBeNull();
  }
  expect(sent).toEqual(['太难了']);
});

// Each meal moves to the next day on its own: at 11:00:01 the first is due on March 3, the second
// still on March 2. At exactly 17:00:00 the second stays on March 2, because a time equal to now
// isn't past.
test.each([
  ['10:59:59', ['2026-03-02 11:00:00', '2026-03-02 17:00:00']],
  ['11:00:01', ['2026-03-03 11:00:00', '2026-03-02 17:00:00']],
  ['17:00:00', ['2026-03-03 11:00:00', '2026-03-02 17:00:00']],
])('schedules reminders of the next meals when the game is hidden at %s', (time, meals) => {
  const date = sGTime.fromString(`2026-03-02 ${time}`);
  setHost(new Bench({ date }).host);
  // The reset drops the calls of the previous row, which would otherwise be in the list compared
  // below.
  const push = vi.spyOn(sThirdPlatformUtil, 'pushNotification').mockReset();
  const reminders = sGViewModel.getModule(VMNotification);
  reminders.start();
  // Hiding the game while the gifts are closed must push nothing. The final list would have more
  // than two entries if it did.
  giftsOpen = false;
  director.emit(sThirdPlatformEvent.onHide);
  giftsOpen = true;
  director.emit(sThirdPlatformEvent.onHide);
  // Removes the listener, so that the next row doesn't start with this one still attached.
  reminders.stop();
  expect(push.mock.calls.map(([id, , , , due]) => `${id} ${due}`)).toEqual([
    `clock1100 ${meals[0]}`,
    `clock1700 ${meals[1]}`,
  ]);
});
