/** The pictures of a currency row, by their field names. */
export enum eIconType {
  smallIcon = 0,
  frameIcon = 1,
  bigIcon = 2,
  flyIcon = 3,
  superIcon = 4,
}
