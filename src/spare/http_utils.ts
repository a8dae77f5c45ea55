import { type HttpCallback, sGHttp } from '../net/g_http';

/** The two plain web requests on their own. */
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
