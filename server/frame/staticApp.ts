import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { except } from 'hono/combine';
import { compress } from 'hono/compress';
import { etag } from 'hono/etag';

/** File names in these folders change with their content. */
const HASHED = /^\/(_expo\/static|assets)\//;

/** The app as it was built for the browser. Every address that is no file opens it: invitations, reset links. */
export const staticApp = (folder: string) => {
  const app = new Hono();
  app.use(compress());
  app.use(async (context, next) => {
    await next();
    const isLasting = context.res.status < 400 && HASHED.test(context.req.path);
    context.header('Cache-Control', isLasting ? 'public, max-age=31536000, immutable' : 'no-cache');
  });
  // What must be asked for again each time is at least not sent again. The tag takes the whole file into memory, where it
  // stays until the slowest phone has read it: the scripts do without.
  app.use(except(({ req }) => HASHED.test(req.path), etag()));
  if (existsSync(folder)) app.use(serveStatic({ root: folder, precompressed: true }));
  app.get('*', (context) => {
    const opensPage = context.req.header('accept')?.includes('text/html');
    if (!opensPage && /\.\w+$/.test(context.req.path)) return context.text('Not found', 404);
    try {
      return context.html(readFileSync(join(folder, 'index.html'), 'utf8'));
    } catch {
      return context.text('The app has not been built yet: npm start does it.', 503);
    }
  });
  return app;
};
