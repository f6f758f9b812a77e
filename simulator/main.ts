import { demoAccounts } from './accounts';
import { keepGreetingsTrue } from './cloud/weather';
import { startDrift } from './device/drift';
import { addInvitations } from './homes/invitations';
import { addShowroom } from './homes/showroom';
import { startHome, type HomeOptions } from './server';

const [, , lena] = demoAccounts;

/** Starts the simulated home for a person: on `PORT`, at the address `LISTEN`, and with a word on where it is and who lives there. */
export async function openHome(phone: HomeOptions['extend']) {
  const port = Number(process.env.PORT || 8080);
  const host = process.env.LISTEN || undefined;
  const { url, world, simulation } = await startHome({ port, host, extend: phone }).catch((error: NodeJS.ErrnoException) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is taken. Choose another with PORT, for example PORT=${port + 1}.`);
    process.exit(1);
  });
  addShowroom(simulation);
  startDrift(simulation);
  keepGreetingsTrue(simulation);
  // Whoever tries the app begins with the first account, and should see the home, not a question.
  addInvitations(world, lena.memberId);
  console.log(
    `\nVelquarin is up.\n\n  ${url}/        the phone beside the operator page\n  ${url}/phone/  the app alone\n\nDemo accounts:`,
  );
  for (const account of demoAccounts) console.log(`  ${account.phone}  ${account.password}  (${account.nickName})`);
  console.log();
}
