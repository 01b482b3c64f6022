const LENGTH = 6;

/** What a member tells the support team, made from the account's id; null where that holds no letter or digit. */
export const memberIdFor = (userId: string | null | undefined) => {
  const start = userId?.replace(/[^a-z\d]/gi, '').slice(0, LENGTH);
  return start ? `VL-${start.toUpperCase()}` : null;
};
