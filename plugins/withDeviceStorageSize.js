const { withGradleProperties } = require('expo/config-plugins');

const NAME = 'AsyncStorage_db_size_in_MB';

/** The key-value store is a database that refuses to grow above 6 MB unless the phone build says otherwise. */
module.exports = (config, { megabytes }) =>
  withGradleProperties(config, (gradle) => {
    gradle.modResults = gradle.modResults.filter((entry) => entry.type !== 'property' || entry.key !== NAME);
    gradle.modResults.push({ type: 'property', key: NAME, value: String(megabytes) });
    return gradle;
  });
