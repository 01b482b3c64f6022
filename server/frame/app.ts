import type { HttpBindings } from '@hono/node-server';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { createApi } from './api';
import type { Area } from './area';
import type { Services } from './services';
import { staticApp } from './staticApp';

/** Android asks for it before it opens the app for links to this server. */
const appLinks = (certificates: string[]) => [
  {
    relation: ['delegate_permission/common.handle_all_urls'],
    target: {
      namespace: 'android_app',
      package_name: 'in.quvera.app',
      sha256_cert_fingerprints: certificates,
    },
  },
];

/** What is shorter isn't worth the work. */
const PACKED_FROM_BYTES = 2000;

const POLICY = "script-src 'self'; object-src 'none'; base-uri 'none'; frame-ancestors 'self'";

export const createApp = (services: Services, areas: Area[]) => {
  const app = new Hono<{ Bindings: HttpBindings }>();
  app.use(async (context, next) => {
    await next();
    // Reset links carry a token in their address.
    context.header('Referrer-Policy', 'no-referrer');
    context.header('X-Content-Type-Options', 'nosniff');
    // The page that shows what isn't ours has a policy of its own.
    if (!context.res.headers.has('Content-Security-Policy'))
      context.header('Content-Security-Policy', POLICY);
  });
  // Years of measurements, for phones on a slow line.
  app.use('/api/*', compress({ threshold: PACKED_FROM_BYTES }));
  app.route('/api', createApi(services, areas));
  app.get('/.well-known/assetlinks.json', (context) => {
    const { appCertificates } = services.settings;
    return appCertificates.length ? context.json(appLinks(appCertificates)) : context.notFound();
  });
  app.route('/', staticApp(services.settings.appFolder));
  return app;
};
