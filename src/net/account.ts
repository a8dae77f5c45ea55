import { eAuthType } from '../platform/thirdplatform';

/** A platform account, as the saves name it. */
export interface Account {
  openIDType?: string | null;
  openID?: string | null;
}

export interface OwnAccount extends Account {
  authType: eAuthType;
}

/** Guests have no id: missing, null and "" all mean "none", in memory and after a save was read back. */
export function sameText(a?: string | null, b?: string | null): boolean {
  return (a || '') === (b || '');
}

export function sameAccount(a: Account, b: Account): boolean {
  return sameText(a.openIDType, b.openIDType) && sameText(a.openID, b.openID);
}

const guests = [eAuthType.nil, eAuthType.default, eAuthType.guest];

/**
 * Whether a save belongs to somebody else than the one who has signed in. Those who play without an account are all
 * the same guest, and a save that names nobody belongs to whoever finds it.
 */
export function isForeign(owner: OwnAccount, signedIn: OwnAccount): boolean {
  if (owner.authType === eAuthType.nil) return false;
  if (guests.includes(owner.authType)) return !guests.includes(signedIn.authType);
  return !!owner.openID && (owner.authType !== signedIn.authType || !sameAccount(owner, signedIn));
}

/** A kind that this version does not know, as a later one may have stored, counts as none. */
export function knownKind(kind: eAuthType): eAuthType {
  return typeof kind === 'number' && kind in eAuthType ? kind : eAuthType.nil;
}
