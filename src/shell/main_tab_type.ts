/** The tabs of the main view. The arena's is the next one. */
export enum eMainTabType {
  home = 0,
  worldMap = 1,
  pullCard = 2,
  cardPackage = 3,
}
