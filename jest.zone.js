// A zone west of Greenwich: a date that is off by one day shows here first.
module.exports = () => {
  process.env.TZ = 'America/New_York';
};
