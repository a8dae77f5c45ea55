/** A data table: rows by id. Rows with number ids are sorted by id, all others keep their order. */
export interface Table<
  Row,
  Id extends string | number = Row extends { id: infer I extends string | number } ? I : never,
> {
  readonly config: Readonly<Record<Id, Row>>;
  getEntry(id: string | number | null | undefined): Row | undefined;
  getAll(): Readonly<Record<Id, Row>>;
}

export function table<Row extends { id: string | number }>(rows: readonly Row[]): Table<Row, Row['id']> {
  const config = Object.fromEntries(rows.map((row) => [row.id, row])) as Record<Row['id'], Row>;
  return {
    config,
    getEntry: (id) => (id != null && Object.hasOwn(config, id) ? config[id as Row['id']] : undefined),
    getAll: () => config,
  };
}
