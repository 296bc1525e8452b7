import { spawn } from 'node:child_process';

export interface CommandResult {
  code: number;
  output: string;
}

/** Runs a command to its end and gives back all that it printed; nothing reaches the terminal meanwhile. */
export function runCommand(command: string, args: string[], env?: NodeJS.ProcessEnv): Promise<CommandResult> {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, ...env },
    });
    const chunks: Buffer[] = [];
    child.stdout.on('data', (chunk: Buffer) => chunks.push(chunk));
    child.stderr.on('data', (chunk: Buffer) => chunks.push(chunk));
    child.on('error', reject);
    child.on('close', (code) =>
      resolve({ code: code ?? 1, output: Buffer.concat(chunks).toString().trimEnd() }),
    );
  });
}

/** Runs a tool that came with the packages, with this very Node. */
export function runTool(script: string, args: string[], env?: NodeJS.ProcessEnv): Promise<CommandResult> {
  return runCommand(process.execPath, [`node_modules/${script}`, ...args], env);
}
