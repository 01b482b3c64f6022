import type { HttpBindings } from '@hono/node-server';
import { Hono } from 'hono';
import { createApi } from './api';
import type { Area } from './area';
import type { Services } from './services';
import { staticApp } from './staticApp';

export const createApp = (services: Services, areas: Area[]) => {
  const app = new Hono<{ Bindings: HttpBindings }>();
  app.use(async (context, next) => {
    await next();
    // Reset links carry a token in their address.
    context.header('Referrer-Policy', 'no-referrer');
    context.header('X-Content-Type-Options', 'nosniff');
    context.header(
      'Content-Security-Policy',
      "script-src 'self'; object-src 'none'; base-uri 'none'; frame-ancestors 'self'",
    );
  });
  app.route('/api', createApi(services, areas));
  app.route('/', staticApp(services.settings.appFolder));
  return app;
};
