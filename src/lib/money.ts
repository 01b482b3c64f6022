type RupeeOptions = {
  /** Written in place of an amount of nothing. */
  free?: string;
  /** Of an amount that isn't in rupees, such as USD. */
  currency?: string;
};

// Written out because the digits are grouped the Indian way in every language, also where the phone's
// own number format knows only groups of three.
const groupDigits = (whole: number) => String(whole).replace(/\B(?=(\d\d)*\d{3}$)/g, ',');

/** An amount in paise, as the server sends it, written in rupees. */
export const formatRupees = (paise: number, { free, currency = 'INR' }: RupeeOptions = {}) => {
  if (paise === 0 && free !== undefined) return free;
  const whole = Math.round(Math.abs(paise));
  const rest = whole % 100;
  const rupees = groupDigits(Math.floor(whole / 100));
  const amount = rest === 0 ? rupees : `${rupees}.${String(rest).padStart(2, '0')}`;
  return `${paise < 0 ? '-' : ''}${currency === 'INR' ? '₹' : `${currency} `}${amount}`;
};
