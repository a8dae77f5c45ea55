/** Results of the account requests. */
export enum eAccountError {
  /** The server failed, couldn't be reached or didn't answer. */
  systemErr = -1,
  ok = 0,
  login_serverIsNotOpen = 1,
  login_authFailed = 2,
  login_loginFailed = 3,
  login_versionIsNotMatch = 4,
  bind_serverIsNotOpen = 5,
  bind_authFailed = 6,
  bind_bindFailed = 7,
}
