import { execSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';

const [main, local, gateway] = ['main', 'local', 'gateway'].map((name) =>
  readFileSync(`schema/${name}.graphql`, 'utf8'),
);
const sources = [main, local, gateway].join('\n');
const madeFrom = 'generated/made-from.txt';

if (!existsSync(madeFrom) || readFileSync(madeFrom, 'utf8') !== sources) {
  mkdirSync('generated', { recursive: true });
  writeFileSync('generated/main.graphql', `${main}\n${local}`);
  execSync('npx gql.tada generate-output', { stdio: ['ignore', 'ignore', 'inherit'] });
  writeFileSync(madeFrom, sources);
}
