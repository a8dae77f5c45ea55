/** A running request of a target. */
export interface Request {
  abandoned: boolean;
}

/** The running requests of each target, so that all of them can be cancelled together. */
export class TargetRequests {
  private open = new WeakMap<object, Set<Request>>();

  add(target: object): Request {
    const request = { abandoned: false };
    const requests = this.open.get(target) ?? new Set();
    this.open.set(target, requests.add(request));
    return request;
  }

  /** Removes a completed request. Returns false if it was cancelled. */
  take(target: object, request: Request): boolean {
    this.open.get(target)?.delete(request);
    return !request.abandoned;
  }

  targetOff(target: object): void {
    for (const request of this.open.get(target) ?? []) request.abandoned = true;
    this.open.delete(target);
  }
}

/** Requests for views that aren't open yet. */
export const viewRequests = new TargetRequests();
