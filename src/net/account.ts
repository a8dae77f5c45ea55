import { eAuthType } from '../platform/thirdplatform';

/** A platform account, as the saves name it. */
export interface Account {
  openIDType?: string | null;
  openID?: string | null;
}

/** Guests have no id: missing, null and "" all mean "none", in memory and after a save was read back. */
export function sameText(a?: string | null, b?: string | null): boolean {
  return (a || '') === (b || '');
}

export function sameAccount(a: Account, b: Account): boolean {
  return sameText(a.openIDType, b.openIDType) && sameText(a.openID, b.openID);
}

/** A kind that this version does not know, as a later one may have stored, counts as none. */
export function knownKind(kind: eAuthType): eAuthType {
  return typeof kind === 'number' && kind in eAuthType ? kind : eAuthType.nil;
}
