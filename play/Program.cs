using Vorlan.Play;
using Vorlan.Practice;

if (args.Contains(Gallery.option)) return Gallery.run(args);

// Starts the practice server in this process and the client beside it. Options are passed on to the client.
var troubles = new Troubles();
for (int at; (at = Array.IndexOf(args, "--trouble")) >= 0 && at + 1 < args.Length; args = [.. args[..at], .. args[(at + 2)..]])
{
    if (!troubles.Obey(args[at + 1])) Console.Error.WriteLine($"There is no trouble \"{args[at + 1]}\".\n{Troubles.Help}");
}
int data = Array.IndexOf(args, "--data");
var server = new PracticeServer(new PracticeOptions
{
    Troubles = troubles,
    SaveFolder = data >= 0 && data + 1 < args.Length ? Path.Combine(args[data + 1], "practice-server") : Vorlan.Practice.Program.DefaultSaveFolder,
});
// The client may end the process by itself.
AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Dispose();

var language = Vorlan.SystemLanguage.code switch
{
    "vi" => Language.Vietnamese,
    "id" => Language.Indonesian,
    _ => Language.English,
};
return Vorlan.Program.Main(["--servers", server.ServerList(language), .. args]);
