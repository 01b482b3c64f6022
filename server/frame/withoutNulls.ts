/** A row with what is empty left out, as the app knows it. */
export const withoutNulls = <Row extends object>(row: Row) =>
  Object.fromEntries(Object.entries(row).filter(([, value]) => value !== null)) as {
    [Field in keyof Row]?: NonNullable<Row[Field]>;
  };
