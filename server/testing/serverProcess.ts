import { startServer } from '../index';

// A server in a process of its own, for tests that kill it. Takes the state file, and prints its address.
const { socketUrl } = await startServer({ port: 0, stateFile: process.argv[2], content: [] });
console.log(socketUrl);
