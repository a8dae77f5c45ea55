/*
 * Passes requests on to `sGHttp` unchanged, through one shared instance. `sHttpUtils` creates that
 * instance when the module loads, so later calls of `getInstance` return the same object.
 */
import { type HttpCallback, sGHttp } from '../net/g_http';

/** A GET and a POST request, see `sGHttp`. */
export class HttpUtils {
  private static instance?: HttpUtils;

  static getInstance(): HttpUtils {
    HttpUtils.instance ??= new HttpUtils();
    return HttpUtils.instance;
  }

  httpGets(address: string, callback: HttpCallback): void {
    sGHttp.httpGets(address, callback);
  }

  httpPost(address: string, body: string, callback: HttpCallback): void {
    sGHttp.httpPost(address, body, callback);
  }
}

export const sHttpUtils = HttpUtils.getInstance();
