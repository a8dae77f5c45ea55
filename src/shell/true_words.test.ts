/*
 * Checks that the age notice and the privacy page say what fits the build: the browser version
 * denies real-name checks and data collection, the app version describes them. `read` builds both
 * pages anew at each call, so it picks up the current host.
 */
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { texts } from '../data/language_zh';
import { Label } from '../engine/components';
import { hostRuntimes } from '../platform/hosts/host_runtimes';
import { privacyPage } from '../platform/privacy_page';
import { i18n } from '../ui/i18n';
import fcnBottom from './prefabs/ui/fcn_bottom';

beforeAll(() => {
  new Bench();
  i18n.languages.zh = texts;
  i18n.init('zh');
});

const read = () =>
  [fcnBottom(), privacyPage()]
    .flatMap((page) => page.getComponentsInChildren(Label).map(({ text }) => text))
    .join();

test('only builds for app stores mention a real-name check and collected data', () => {
  // The `s` flag lets `.` match line breaks, so the two phrases may be in different labels but
  // must appear in this order.
  expect(read()).toMatch(/浏览器版没有实名认证.*浏览器版不收集您的任何信息/s);
  hostRuntimes.androidActivity = () => {};
  // Registered before the checks, so the host is restored even if one of them fails.
  onTestFinished(() => {
    hostRuntimes.androidActivity = undefined;
  });
  expect(read()).toMatch(/游戏设有实名认证系统.*我们收集的信息/s);
  expect(read()).not.toContain('浏览器版');
});
