const { configure } = require('@testing-library/react-native');

// The first test of a cold run compiles the whole app before it draws anything.
configure({ asyncUtilTimeout: 20000 });
