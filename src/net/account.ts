import { eAuthType } from '../platform/thirdplatform';

/** A platform account in a save. */
export interface Account {
  openIDType?: string | null;
  openID?: string | null;
}

export interface OwnAccount extends Account {
  authType: eAuthType;
}

/** Compares two ids. Undefined, null and "" are equal, because all mean that there is no id. */
export function sameText(a?: string | null, b?: string | null): boolean {
  return (a || '') === (b || '');
}

export function sameAccount(a: Account, b: Account): boolean {
  return sameText(a.openIDType, b.openIDType) && sameText(a.openID, b.openID);
}

const guests = [eAuthType.nil, eAuthType.default, eAuthType.guest];

/**
 * Whether a save belongs to another account than the one that has signed in. All players without an account are the same
 * guest. A save without an owner is never foreign.
 */
export function isForeign(owner: OwnAccount, signedIn: OwnAccount): boolean {
  if (owner.authType === eAuthType.nil) return false;
  if (guests.includes(owner.authType)) return !guests.includes(signedIn.authType);
  return !!owner.openID && (owner.authType !== signedIn.authType || !sameAccount(owner, signedIn));
}

/** Returns `nil` for a kind that this version doesn't know. A later version may have stored it. */
export function knownKind(kind: eAuthType): eAuthType {
  return typeof kind === 'number' && kind in eAuthType ? kind : eAuthType.nil;
}
