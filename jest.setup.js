const { readFileSync } = require('node:fs');
const { configure } = require('@testing-library/react-native');
const { forget, MISSING } = require('./scripts/missingOnPhones');

// The first test of a cold run compiles the whole app before it draws anything.
configure({ asyncUtilTimeout: 20000 });

// The server isn't made for phones.
const startsServer = readFileSync(expect.getState().testPath, 'utf8').includes("'./serverInMemory'");
if (!startsServer) forget(MISSING);
