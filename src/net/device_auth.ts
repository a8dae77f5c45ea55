/*
 * Keeps two linked accounts in one saved record: the platform's, written by `setAccessToken`, and
 * the game server's, written by `setGameAccount`. `reset` clears both but spares the login token.
 * Each of these writes reports the change to the table afterwards, and the getters read the table
 * anew on each call. A login made outside the platform is also passed to `sThirdPlatformUtil`, at
 * the start and after each new access token.
 */
import { GModule } from '../framework/g_module';
import { SaveTable } from '../framework/save_table';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { eAuthType } from '../platform/thirdplatform';
import { knownKind } from './account';

/** The account kind of a login that was made outside the platform. */
export const w3gOpenIDType = 'web3game';

class DeviceAuthRecord {
  authType = eAuthType.nil;
  channelAccountName = '';
  /** 0 if this device has no account on the game server. */
  gameAccountID = 0;
  gameToken: string | undefined = '';
  channelAccountNickname = '';
  channelAccountHeadURL = '';
  openIDType?: string;
  openID?: string;
  loginToken?: string;
}

/** This device's accounts on the platform and on the game server. The tokens must never be logged. */
export class DeviceAuth extends GModule {
  private readonly table = new SaveTable(this, 'playerAuth', () => new DeviceAuthRecord());

  override start(): void {
    this.registerForeignLogin();
  }

  get authType(): eAuthType {
    // A stored kind that is unknown here reads as `nil`, but the record itself isn't changed.
    return knownKind(this.table.data.authType);
  }
  get openIDType(): string | undefined {
    return this.table.data.openIDType;
  }
  get openID(): string | undefined {
    return this.table.data.openID;
  }
  get loginToken(): string | undefined {
    return this.table.data.loginToken;
  }
  get gameToken(): string | undefined {
    return this.table.data.gameToken;
  }
  get gameAccountID(): number {
    return this.table.data.gameAccountID;
  }
  get channelAccountName(): string {
    return this.table.data.channelAccountName;
  }
  get channelAccountNickname(): string {
    return this.table.data.channelAccountNickname;
  }
  get channelAccountHeadURL(): string {
    return this.table.data.channelAccountHeadURL;
  }

  setAccessToken(authType: eAuthType, openIDType?: string, openID?: string, loginToken?: string): void {
    // All four fields are replaced. An omitted argument is copied as undefined and so clears the
    // old value, while the game server's account stays.
    Object.assign(this.table.data, { authType, openIDType, openID, loginToken });
    this.table.changed();
    this.registerForeignLogin();
  }

  /** An empty name doesn't change the stored one. */
  setGameAccount(
    gameToken: string,
    gameAccountID: number,
    channelAccountName?: string,
    channelAccountNickname?: string,
    channelAccountHeadURL?: string,
  ): void {
    const record = this.table.data;
    // Token and id are overwritten in any case, unlike the three names below.
    record.gameToken = gameToken;
    record.gameAccountID = gameAccountID;
    record.channelAccountName = channelAccountName || record.channelAccountName;
    record.channelAccountNickname = channelAccountNickname || record.channelAccountNickname;
    record.channelAccountHeadURL = channelAccountHeadURL || record.channelAccountHeadURL;
    this.table.changed();
  }

  /** Deletes everything except the login token. */
  reset(): void {
    // Read before the record is overwritten, because the assignment changes the same object.
    const { loginToken } = this.table.data;
    // Later sources win: `gameToken` ends as undefined and not as the record's initial value. The
    // optional fields are listed because the class gives them no value of their own.
    Object.assign(this.table.data, new DeviceAuthRecord(), {
      gameToken: undefined,
      openIDType: undefined,
      openID: undefined,
      loginToken,
    });
    this.table.changed();
  }

  private registerForeignLogin(): void {
    const { openIDType, openID, loginToken } = this.table.data;
    // Logins of other kinds, or none, need no registration and are skipped.
    if (openIDType === w3gOpenIDType)
      sThirdPlatformUtil.setExtendAuthAndLogin(openIDType, openID, loginToken);
  }
}
