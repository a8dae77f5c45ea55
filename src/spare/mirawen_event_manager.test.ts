/*
 * Tests the sending of events with a simulated clock and a replaced `httpPost`, which records each
 * request together with its answer callback. The test can so decide whether an answer comes in
 * time, late or not at all.
 */
import { expect, test, vi } from 'vitest';
import { settings } from '../data/settings';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { type HttpCallback, sGHttp } from '../net/g_http';
import { MirawenEventManager } from './mirawen_event_manager';

test('events wait for a header, and are sent again if there was no answer', () => {
  const host = new HeadlessHost();
  setHost(host);
  settings.eventLogHost = 'log.test';
  const posts: { address: string; body: string; answer: HttpCallback }[] = [];
  vi.spyOn(sGHttp, 'httpPost').mockImplementation((address, body, answer) =>
    posts.push({ address, body, answer }),
  );
  const sent = () => JSON.parse(posts.at(-1)!.body).events;
  const manager = new MirawenEventManager();

  manager.events.push({ n: 1 });
  manager.update(5);
  // Without a header the event isn't sent, but it stays in the list.
  expect(posts).toEqual([]);
  manager.setHeader({ app: 'a' });
  manager.update(4);
  manager.update(1);
  expect(posts[0]).toMatchObject({
    address: 'https://log.test/game_sdk/log/h5',
    body: '{"magic_tag":"ss_app_log","header":{"app":"a"},"events":[{"n":1}]}',
  });

  // No answer within 6 seconds. The later answer is ignored.
  manager.events.push({ n: 2 });
  host.advance(6000);
  // If this late answer counted, event 1 would be put back twice.
  posts[0].answer(undefined);
  manager.onHide();
  expect(sent()).toEqual([{ n: 1 }, { n: 2 }]);
  posts[1].answer('no JSON');
  host.advance(6000);
  // Any text counts as received, so nothing is left to send and the number of requests stays 2.
  manager.flush();
  expect(posts).toHaveLength(2);
});
