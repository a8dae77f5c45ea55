const base64 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

export class GTool {
  /** A copy in depth as plain records; a list becomes a record keyed by its positions. */
  deepCopy(value: any): any {
    if (typeof value !== 'object' || value === null) return value;
    return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, this.deepCopy(member)]));
  }

  /** Expands an asset id of 22 characters into the 36 of a UUID; other ids stay as they are. */
  fileName(id: string): string {
    if (id.length !== 22) return id;
    let digits = id.slice(0, 2);
    for (let i = 2; i < 22; i += 2) {
      // Two characters of six bits are three digits of four.
      const bits = base64.indexOf(id[i]) * 64 + base64.indexOf(id[i + 1]);
      digits += bits.toString(16).padStart(3, '0');
    }
    return digits.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
  }
}

export const sGGTool = new GTool();
