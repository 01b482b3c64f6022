// Loaded before the journeys' server starts: else they would try the app of the last build.
import { exportApp } from '../scripts/exportApp.mjs';

await exportApp({ folder: 'dist-test', testTools: true, label: 'Building the app with test tools' });
