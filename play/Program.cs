// Starts the practice server in this process and the client beside it.
return Vorlan.Program.Main(args);
