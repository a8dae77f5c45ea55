/*
 * Checks the web requests as GET and as POST, with the browser's request replaced by
 * `FakeRequest`. `ask` starts a request and returns the list of callback calls; the test then
 * triggers an event on `request` and compares that list.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sHttpUtils } from '../spare/http_utils';
import { type HttpCallback, sGHttp } from './g_http';

/**
 * The request created last. Each new `FakeRequest` puts itself here.
 */
let request: FakeRequest;

/** Replaces the browser's request. The test triggers its events. */
class FakeRequest {
  status = 0;
  responseText = '';
  timeout = 0;
  onload?: () => void;
  onerror?: () => void;
  ontimeout?: () => void;
  /**
   * Parsing makes a malformed address throw, which the last test relies on.
   */
  open = vi.fn((_method: string, address: string) => new URL(address));
  send = vi.fn();

  constructor() {
    request = this;
  }

  answer(status: number, responseText: string): void {
    // Status and text are set before `onload`, because the handler reads them.
    Object.assign(this, { status, responseText }).onload?.();
  }
}

beforeEach(() => {
  setHost(new HeadlessHost());
  vi.stubGlobal('XMLHttpRequest', FakeRequest);
});

const address = 'http://127.0.0.1/events';

describe.each([
  { method: 'GET', body: null },
  { method: 'POST', body: '{"n":1}' },
])('a $method', ({ method, body }) => {
  function ask(to = address, client: typeof sHttpUtils = sGHttp) {
    const heard = vi.fn<HttpCallback>();
    if (body) client.httpPost(to, body, heard);
    else client.httpGets(to, heard);
    // This list is live: it is empty before the answer and contains the call afterwards, without
    // asking again.
    return heard.mock.calls;
  }

  test('is sent unchanged, waits at most five seconds, and returns the text of the answer', () => {
    for (const client of [sGHttp, sHttpUtils]) {
      const heard = ask(address, client);
      expect(request.open).toHaveBeenCalledExactlyOnceWith(method, address, true);
      expect(request.send).toHaveBeenCalledExactlyOnceWith(body);
      expect([request.timeout, heard]).toEqual([5000, []]);
      request.answer(200, 'hello');
      expect(heard).toEqual([['hello']]);
    }
  });

  // The third column lists the expected calls: `[['']]` is one call with an empty text, `[[]]` one
  // call without an argument, and `[]` no call.
  test.each<[string, () => void, unknown[][]]>([
    ['an empty answer is an empty text', () => request.answer(204, ''), [['']]],
    ['after a network error, the callback gets no text', () => request.onerror?.(), [[]]],
    ['after a refusal, the callback is not called', () => request.answer(404, 'not found'), []],
    ['after a timeout, the callback is not called', () => request.ontimeout?.(), []],
  ])('%s', (_name, happen, calls) => {
    const heard = ask();
    happen();
    expect(heard).toEqual(calls);
  });

  test('fails at once if it cannot be started', () => {
    // The address has no scheme, so `open` throws and the callback has run before `ask` returns.
    expect(ask('no address')).toEqual([[]]);
  });
});
