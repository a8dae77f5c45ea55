/** One thing that was asked for on behalf of somebody. */
export interface Request {
  abandoned: boolean;
}

/** Remembers what each target is waiting for, so that a target that leaves can abandon all of it. */
export class TargetRequests {
  private open = new WeakMap<object, Set<Request>>();

  add(target: object): Request {
    const request = { abandoned: false };
    const requests = this.open.get(target) ?? new Set();
    this.open.set(target, requests.add(request));
    return request;
  }

  /** The answer has come; false when nobody waits for it any more. */
  take(target: object, request: Request): boolean {
    this.open.get(target)?.delete(request);
    return !request.abandoned;
  }

  targetOff(target: object): void {
    for (const request of this.open.get(target) ?? []) request.abandoned = true;
    this.open.delete(target);
  }
}

/** Views that were asked for and have not come yet. */
export const viewRequests = new TargetRequests();
