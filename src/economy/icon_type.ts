/** Names of the fields in a currency's row that contain a picture. */
export enum eIconType {
  smallIcon = 0,
  frameIcon = 1,
  bigIcon = 2,
  flyIcon = 3,
  superIcon = 4,
}
