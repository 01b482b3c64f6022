import { serve } from '@hono/node-server';
import { finishDeletions } from './account/deleteMember';
import { storedArchives } from './account/exports/storedArchives';
import { loadTrainedModel } from './ai-coach/understanding/trainedModel';
import { areasFor } from './areas';
import { createApp } from './frame/app';
import { openServices } from './frame/services';
import { readSettings } from './frame/settings';

// Otherwise the first question would have to wait for it.
loadTrainedModel();

// The database and its log are about people: no other user of this machine may read what is written here.
process.umask(0o077);

const settings = readSettings(process.env);
// Before the database is opened: an order to stop that comes meanwhile waits until it can be closed.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit());
const services = openServices(settings);
// Only a closed database is whole in its one file. Without its log beside it, or beside another's, it would be damaged.
process.on('exit', () => services.db.sql.database.close());
const app = createApp(services, areasFor(settings));

// What the last stop has cut short.
Promise.all([finishDeletions(services), storedArchives(services.db).removeUnnamed()]).catch((error) => {
  console.error('Something that a member has deleted is still there', error);
});

const server = serve({ fetch: app.fetch, port: settings.port, hostname: settings.host }, ({ port }) => {
  settings.publicUrl ||= `http://localhost:${port}`;
  console.log(`Open ${settings.publicUrl}`);
  console.log(`Mail that the server sends is put into ${services.outbox.folder}`);
});

server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${settings.port} is taken. Choose another one: PORT=${settings.port + 1} npm start`);
  process.exit(1);
});
