import { parseArgs } from 'node:util';
import { startSandbox } from './server.ts';

const { values } = parseArgs({ options: { port: { type: 'string' }, web: { type: 'string' } } });
const port = Number(values.port ?? process.env.PORT ?? 8080);

startSandbox({ port, web: values.web }).then(
  ({ url }) => console.log(`Zarvik runs at ${url}`),
  (fault: NodeJS.ErrnoException) => {
    if (fault.code !== 'EADDRINUSE') throw fault;
    console.error(`Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`);
    process.exit(1);
  },
);
