/*
 * Forwards to `sGGTool.deepCopy`, so a copied array becomes an object here too.
 */
import { sGGTool } from './gtool';

export const sGHelper = {
  deepCopy: (value: any): any => sGGTool.deepCopy(value),
};
