/*
 * Plays the sign-up activity through the real dialogs: the player collects points over five days,
 * signs up, and then time moves into the next round and past the end. Points come from battle
 * events, and the clock of the test host is advanced by whole days. Console output is collected
 * from the start and searched at the end for the personal data that was typed in.
 */
import { expect, test, vi } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { LocalStage } from '../campaign/local_stage';
import { sLocalBattleStageEvent } from '../campaign/local_stage_event';
import { sGGame } from '../framework/g_game';
import { LocalSfyy } from './local_sfyy';

const { localModel } = sGGame;

test('a player with enough points can sign up once in each round, and the log contains no name or phone number', async () => {
  const written: unknown[] = [];
  // The console is replaced before the game opens, so messages from the start are collected too.
  for (const method of ['log', 'info', 'debug', 'warn'] as const) {
    vi.spyOn(console, method).mockImplementation((...words) => void written.push(...words));
  }
  const game = await openNewGame({ date: '2022-11-05T10:00:00+08:00' });
  const activity = localModel.getModule(LocalSfyy);
  const win = (times: number) => {
    for (let i = 0; i < times; i++) sGGame.emit(sLocalBattleStageEvent.victory, 1);
  };
  const passDays = async (days: number) => {
    game.host.advance(days * 86_400_000);
    await game.run(1.5);
  };
  // A win before stage 7 is reached gives no points.
  win(1);
  expect(activity.record.totalPoint).toBe(0);
  localModel.getModule(LocalStage).currentPassStageID = 7;
  for (let day = 0; day < 5; day++) {
    // A win gives 5 points, so 19 wins make 95. The sweep fills the day up to its limit of 100.
    win(19);
    sGGame.emit('sLocalStageEvent.sweep', 7, 3);
    expect([activity.record.todayPoint, activity.record.totalPoint]).toEqual([100, 100 * (day + 1)]);
    // The last day isn't advanced, so the dialog still shows '100/100' for today.
    if (day < 4) await passDays(1);
  }

  await game.run(1.5);
  await game.tap('button_arrow');
  await game.run(1);
  await game.tap('button_iphone');
  await game.waitFor('activity_iphone_bottom');
  expect(game.texts('activity_iphone_bottom')).toEqual(expect.arrayContaining(['100/100', '500/500']));
  expect(game.find('activity_iphone_bottom/commited')).toBeNull();
  await game.tap('activity_iphone_bottom/button_commit');
  await game.waitFor('activity_iphone_bottom_commit');
  await game.run(0.5);
  await game.type('player_name', ' 李雷 ');
  // The name alone isn't enough.
  expect(game.canTouch('activity_iphone_bottom_commit/button_commit')).toBe(false);
  await game.type('phone_number', '13800138000');
  await game.tap('activity_iphone_bottom_commit/button_commit');
  await game.waitFor('activity_iphone_message_box_ui');
  expect(game.texts('activity_iphone_message_box_ui').join()).toContain('姓名：李雷\n手机号码：13800138000');
  await game.run(0.5);
  await game.tap('activity_iphone_message_box_ui/confirm');
  await game.waitFor('reward_get_goods_pop');
  expect(game.find('activity_iphone_bottom_commit')).toBeNull();
  await game.run(1);
  await game.tap('reward_get_goods_pop/button_determine');
  await game.run(0.5);
  expect([game.texts('activity_iphone_bottom/button_commit'), game.canTouch('button_commit')]).toEqual([
    ['已参与'],
    false,
  ]);
  expect(game.find('activity_iphone_bottom/commited')).not.toBeNull();

  await passDays(5);
  // A new round has begun, with no points and no sign-up.
  expect(activity.record).toMatchObject({ timeIndex: 1, isCommited: false, totalPoint: 0 });
  win(1);
  expect([activity.record.totalPoint, activity.checkCommit()]).toEqual([5, 1]);
  await passDays(10);
  win(1);
  expect([activity.isTimeStart(), activity.record.totalPoint]).toEqual([false, 0]);
  expect(game.find('button_iphone')).toBeNull();
  // This shows that messages were really collected. Without it, the next check would also pass on
  // an empty log.
  expect(written.join('\n')).toContain('mirawen_sfyy_signup');
  expect(written.join('\n')).not.toMatch(/13800138000|李雷/);
}, 60_000);
