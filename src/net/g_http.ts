import { sGLog } from '../framework/g_log';

/** Gets the answer's text, or undefined if the request failed. */
export type HttpCallback = (response?: string) => void;

/** Sends small web requests, and reads the arguments in the page's address. */
export class GHttp {
  /** Don't wait for `callback`: it isn't called after a timeout or if the status isn't 200 to 299. */
  httpGets(address: string, callback: HttpCallback): void {
    this.request('GET', address, null, callback);
  }

  /** See `httpGets`. */
  httpPost(address: string, body: string, callback: HttpCallback): void {
    this.request('POST', address, body, callback);
  }

  /** The full address of the page. Undefined on platforms without one. */
  getLaunchUrl(): string | undefined {
    return globalThis.location?.href;
  }

  getLaunchArgs(): Record<string, string> {
    return this.urlParse(this.getLaunchUrl());
  }

  /** Returns the arguments of an address without decoding them. Of several with the same name, the last one counts. */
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
