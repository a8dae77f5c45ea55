import { sGLog } from '../framework/g_log';

/** Gets the answer's text, or nothing when the request failed. */
export type HttpCallback = (response?: string) => void;

/** Small web requests, and the arguments in the address that the game was started from. */
export class GHttp {
  /** A timeout, and an answer outside 200 to 299, call nothing back: do not wait for this callback. */
  httpGets(address: string, callback: HttpCallback): void {
    this.request('GET', address, null, callback);
  }

  /** See `httpGets`. */
  httpPost(address: string, body: string, callback: HttpCallback): void {
    this.request('POST', address, body, callback);
  }

  /** The full address of the running page; nothing where the platform has none. */
  getLaunchUrl(): string | undefined {
    return globalThis.location?.href;
  }

  getLaunchArgs(): Record<string, string> {
    return this.urlParse(this.getLaunchUrl());
  }

  /** Names and values as they stand in the address; a later one replaces an earlier one of the same name. */
  urlParse(address?: string): Record<string, string> {
    const values: Record<string, string> = Object.create(null);
    const query = address?.slice(address.indexOf('?') + 1) ?? '';
    for (const piece of query.split('&')) {
      const equals = piece.indexOf('=');
      if (equals > 0) values[piece.slice(0, equals)] = piece.slice(equals + 1);
    }
    return values;
  }

  private request(
    method: 'GET' | 'POST',
    address: string,
    body: string | null,
    callback: HttpCallback,
  ): void {
    sGLog.info(address);
    try {
      const request = new XMLHttpRequest();
      request.timeout = 5000;
      if (method === 'POST') {
        request.onreadystatechange = () =>
          sGLog.debug(`xhr.readyState=${request.readyState}  xhr.status=${request.status}`);
      }
      request.onload = () => {
        if (request.status >= 200 && request.status <= 299) callback(request.responseText);
      };
      request.onerror = () => callback();
      request.open(method, address, true);
      request.send(body);
    } catch (error) {
      sGLog.warn(`${method} could not be started`, error);
      callback();
    }
  }
}

export const sGHttp = new GHttp();
