const base64 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

export class GTool {
  /** Returns a deep copy of plain objects. An array becomes an object with its indexes as keys. */
  deepCopy(value: any): any {
    if (typeof value !== 'object' || value === null) return value;
    return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, this.deepCopy(member)]));
  }

  /** Expands a short asset id (22 characters) to a UUID (36 characters). Returns other ids unchanged. */
  fileName(id: string): string {
    if (id.length !== 22) return id;
    let digits = id.slice(0, 2);
    for (let i = 2; i < 22; i += 2) {
      // Two base64 characters (6 bits each) are three hexadecimal digits (4 bits each).
      const bits = base64.indexOf(id[i]) * 64 + base64.indexOf(id[i + 1]);
      digits += bits.toString(16).padStart(3, '0');
    }
    return digits.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
  }
}

export const sGGTool = new GTool();
