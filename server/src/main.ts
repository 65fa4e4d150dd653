import { start } from './start.ts';

/** `npm start` runs this: PORT, HOST, DATA (the database file) and PAGE (the built app's folder) are settings. */
const { PORT = '5000', HOST, DATA = '.data/server.sqlite', PAGE } = process.env;

const server = await start({
  port: Number(PORT),
  data: DATA,
  ...(HOST && { host: HOST }),
  ...(PAGE && { page: PAGE }),
});
console.log(`Corvanta is at ${server.url}`);
